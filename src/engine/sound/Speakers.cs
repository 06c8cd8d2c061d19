namespace BrassKey.Engine.Sound;

/// <summary>Writes the next samples of the game, for both ears.</summary>
internal delegate void Mix(Span<float> samples);

/// <summary>Looks for something that plays the game's sound, for as long as the game runs: devices come and go.</summary>
internal sealed class Speakers : IDisposable
{
    /// <summary>Samples that are mixed at once: ten milliseconds.</summary>
    public const int Block = SpeakerSoundDevice.Rate / 100 * 2;

    private static readonly TimeSpan Pause = TimeSpan.FromSeconds(2);
    private static readonly TimeSpan Farewell = TimeSpan.FromSeconds(1);

    private readonly ManualResetEvent closing = new(false);
    private readonly Mix mix;
    private readonly Thread thread;
    private string? problem;

    public Speakers(Mix mix)
    {
        this.mix = mix;
        thread = new Thread(Play) { IsBackground = true, Name = "Sound", Priority = ThreadPriority.AboveNormal };
        thread.Start();
    }

    /// <summary>Why nothing plays, told once.</summary>
    public string? TakeProblem() => Interlocked.Exchange(ref problem, null);

    /// <summary>A sound server that doesn't answer any more must not keep the game from closing.</summary>
    public void Dispose()
    {
        closing.Set();
        thread.Join(Farewell);
    }

    private void Play()
    {
        var (hasServer, isTold) = (false, false);
        do
        {
            // Who has a sound server waits for it: without it the game would take the device away from everybody else.
            hasServer |= SoundServer.Play(mix, closing);
            if (hasServer || SystemSound.Play(mix, closing, out var lack) || isTold) continue;
            problem = lack;
            isTold = true;
        }
        while (!closing.WaitOne(Pause));
    }
}
