namespace BrassKey.Game.Frame.Main;

/// <summary>The parts of the main screen that come and go with what it frames.</summary>
[Flags]
internal enum MainParts
{
    None = 0,
    LeftUp = 1,
    Left = 2,
    Top = 4,
    Display = 8,
    Right = 16,
    Bottom = 32,
    Task = 64,
    Star = 128,
    Diamond = 256,
    Ap = 512,
    CaseList = 1024,
}
