namespace BrassKey.Game.Frame.Panels;

/// <summary>Which of its two animations a panel has finished.</summary>
public enum PanelActionType
{
    enter = 0,
    quit = 1,
}
