using BrassKey.Workbench.Sounds.Craft;
using BrassKey.Workbench.Sounds.Players;

namespace BrassKey.Workbench.Sounds.Effects;

internal static class CaseEffects
{
    /// <summary>Solved: the band plays one bar for the detective.</summary>
    public static Tape Succeed() => new Sketch()
        .Play(PluckedString.Pizzicato, "C4+E4/.16 -/.08 D4+F4/.08 E4+G4/.16 -/.16 C3+G4+C5/.5", 0.45, 0.3)
        .Play(Mallet.Vibraphone, "G4/.16 -/.08 A4/.08 B4/.16 -/.16 E5+G5+C5/1.4", 0.36, 0.4)
        .Play(Mallet.Celesta, "-/.64 C6/.1 E6/.1 G6/.9", 0.2, 0.6)
        .Finish(1.2);

    /// <summary>A thing goes into the bag.</summary>
    public static Tape FindItem() => new Sketch()
        .Play(Mallet.Celesta, "D5/.08 F#5/.08 A5/.08 D6/.6", 0.4, 0.4)
        .Play(PluckedString.Harp, "D4/.24 D5+A4/.6", 0.25, 0.4)
        .Finish(0.9);

    /// <summary>An old camera: the shutter opens, closes, and the film moves on.</summary>
    public static Tape Evidence()
    {
        var sketch = new Sketch();
        sketch.Add(Matter.Click(1500, 1, sketch.Random))
            .Add(Matter.Rustle(0.3, 900, 3000, 0.3, sketch.Random), 0.02)
            .Add(Matter.Click(1050, 1, sketch.Random), 0.085)
            .Add(Matter.Thud(240, 0.3, sketch.Random), 0.085);
        for (var tooth = 0; tooth < 7; tooth++)
            sketch.Add(Matter.Click(1700 + 40 * tooth, 0.28, sketch.Random), 0.26 + tooth * 0.034);
        return sketch.Finish(0.5);
    }

    /// <summary>The whole house is pleased and hums its tune, and somewhere a little bell agrees.</summary>
    public static Tape CaseSucceed() => new Sketch()
        .Play(new Clarinet(), "C4/.15 D4/.15 F4/.15 A4/.45 G4/.15 C5/.3 Bb4/.15 A4/1.3", 0.3, 0.4)
        .Play(Mallet.Vibraphone, "C5/.15 D5/.15 F5/.15 A5/.45 G5/.15 C6/.3 Bb5/.15 F5+A5+C6/1.5", 0.28, 0.4)
        .Play(PluckedString.Pizzicato, "F3+C4/.45 D3+A3/.6 C3+G3/.3 C3+E3+Bb3/.15 F2+C3+A3/.6", 0.45, 0.3)
        .Play(Strings.Cello, "-/1.5 F3+C4+A4/1.3", 0.2, 0.5)
        .Play(Mallet.DeskBell, "-/1.5 A5/1.5", 0.2, 0.5)
        .Finish(1.6);

    /// <summary>A switch is pressed, and the lamp stays dark.</summary>
    public static Tape NoHint()
    {
        var sketch = new Sketch();
        return sketch.Add(Matter.Click(1100, 0.9, sketch.Random))
            .Add(Matter.Click(800, 0.6, sketch.Random), 0.09)
            .Play(Mallet.Marimba, "-/.12 Bb4/.11 G4/.3", 0.4)
            .Finish(0.5);
    }

    /// <summary>A switch is pressed, and the lamp glows.</summary>
    public static Tape Hint()
    {
        var sketch = new Sketch();
        return sketch.Add(Matter.Click(1100, 0.7, sketch.Random))
            .Play(Mallet.Vibraphone, "-/.08 A4+E5/1", 0.3, 0.5)
            .Play(Mallet.Celesta, "-/.1 A5/.09 C#6/.09 E6/.8", 0.34, 0.6)
            .Finish(1.2);
    }

    /// <summary>The case slips away: down the stairs, and a soft bump at the bottom.</summary>
    public static Tape CaseFalling()
    {
        var sketch = new Sketch();
        return sketch.Play(new Clarinet(), "G4/.22 F#4/.22 F4/.22 E4/.7", 0.32, 0.4)
            .Play(PluckedString.Pizzicato, "G3+Bb3/.22 F#3+A3/.22 F3+Ab3/.22 E3+G3/.7 C3/.5", 0.5, 0.3)
            .Play(new FeltPiano(), "-/1.36 C2+G2+Eb3/1.2", 0.45, 0.4)
            .Add(Matter.Thud(95, 0.7, sketch.Random), 1.36, 0.5, 0.3)
            .Finish(1.2);
    }

    /// <summary>A seal is stamped, in the detective's favour.</summary>
    public static Tape StampSuccess()
    {
        var sketch = new Sketch();
        return sketch.Add(Matter.Thud(120, 1, sketch.Random), 0, 0.6, 0.3)
            .Play(Mallet.Vibraphone, "-/.03 G4+B4+D5/.16 C5+E5+G5/1", 0.3, 0.4)
            .Play(Mallet.DeskBell, "-/.19 C6/1", 0.16, 0.4)
            .Finish(1);
    }

    /// <summary>The lock clears its throat.</summary>
    public static Tape Error() => new Sketch()
        .Play(new Clarinet(), "D3/.13 -/.05 C#3/.26", 0.45)
        .Play(PluckedString.Pizzicato, "D3/.18 C#3/.3", 0.5)
        .Finish(0.5);

    /// <summary>A key finds its way, turns, and the bolt goes back.</summary>
    public static Tape Lock()
    {
        var sketch = new Sketch();
        return sketch.Add(Matter.Click(1900, 0.35, sketch.Random))
            .Add(Matter.Click(2200, 0.3, sketch.Random), 0.05)
            .Add(Matter.Click(1500, 0.5, sketch.Random), 0.2)
            .Add(Matter.Click(1050, 1, sketch.Random), 0.34)
            .Add(Matter.Thud(230, 0.8, sketch.Random), 0.35)
            .Finish(0.5);
    }

    /// <summary>A leather sole on old boards: heel, then toe.</summary>
    public static Tape Footstep()
    {
        var sketch = new Sketch();
        return sketch.Add(Matter.Thud(165, 0.9, sketch.Random))
            .Add(Matter.Thud(190, 0.3, sketch.Random), 0.07)
            .Add(Matter.Rustle(0.09, 1500, 900, 0.12, sketch.Random), 0.05)
            .Finish(0.4);
    }

    public static Tape SendMessage()
    {
        var sketch = new Sketch();
        return sketch.Add(Matter.Rustle(0.16, 900, 2800, 0.3, sketch.Random))
            .Play(Mallet.Marimba, "G4/.07 D5/.2", 0.5)
            .Finish(0.4);
    }

    public static Tape ReceiveMessage() => new Sketch()
        .Play(Mallet.Marimba, "D5/.07 A4/.2", 0.4)
        .Play(Mallet.Celesta, "D5/.07 A5/.3", 0.22)
        .Finish(0.5);
}
