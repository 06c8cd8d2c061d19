namespace BrassKey.Game.Case.Engine.Dialogs;

/// <summary>Which way a remark's bubble faces.</summary>
public enum MonologSide
{
    Left = 0,
    Right = 1,
    Up = 2,
    Down = 3,
}
