namespace BrassKey.Game.Case.Engine.Dialogs;

/// <summary>Which way a bubble faces.</summary>
public enum DialogSide
{
    Left = 0,
    Right = 1,
}
