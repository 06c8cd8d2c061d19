namespace BrassKey.Game.Frame.Panels;

/// <summary>What the loading bar stands for.</summary>
public enum LoadingMode
{
    decode = 0,
    hotel = 1,
}
