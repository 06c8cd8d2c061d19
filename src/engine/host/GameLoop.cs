using BrassKey.Engine.Assets;
using BrassKey.Engine.Input;
using BrassKey.Engine.Run;
using BrassKey.Engine.Scene;
using BrassKey.Engine.Sound;

namespace BrassKey.Engine.Host;

/// <summary>One frame of the game, in the order that everything in it relies on.</summary>
public sealed class GameLoop
{
    public const float StepSeconds = 1f / 60;

    private readonly MainThread mainThread = GameRun.Current.Need<MainThread>();
    private readonly Stage stage = Stage.Current;
    private readonly AssetLibrary assets = AssetLibrary.Current;
    private readonly ISoundDevice sound = GameRun.Current.Need<ISoundDevice>();
    private readonly Fingers fingers = Fingers.Current;

    /// <summary>All of a frame but its picture: work from elsewhere, fingers, updates, motion, contacts, layout.</summary>
    public void Step()
    {
        mainThread.Drain();
        assets.Deliver(stage.Frame);
        fingers.Step(stage);
        stage.Update();
        stage.Routines.Advance(StepSeconds);
        stage.Tweens.Advance(StepSeconds, stage.Frame);
        stage.Animate(StepSeconds);
        stage.Contacts.Step(StepSeconds);
        stage.StartAll();
        stage.PlaceAll();
        sound.Advance(StepSeconds);
    }

    /// <summary>After the picture, or where it would have been: late routines, then the end of what was destroyed.</summary>
    public void End()
    {
        stage.Routines.EndFrame();
        stage.BuryAll();
    }
}
