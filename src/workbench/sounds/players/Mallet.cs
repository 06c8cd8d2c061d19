/*
 * Sounds struck instruments as a sum of ringing overtones with a short noise for the blow. The
 * private constructor makes the ready instruments below, which differ in numbers alone; Play reads
 * those numbers and changes none, so one instance can serve many notes. Undamped instruments ring
 * for a time set by pitch, whatever the written length, while a damped one stops soon after it.
 */
using BrassKey.Workbench.Sounds.Craft;

namespace BrassKey.Workbench.Sounds.Players;

/// <summary>Anything struck that rings by itself: bars, plates and bells differ in their overtones and their patience.</summary>
internal sealed class Mallet : IInstrument
{
    /// <summary>
    /// Ratio multiplies the note's frequency, Level its strength and Patience the ringing time, so
    /// 0.3 dies away in less than a third of the time.
    /// </summary>
    private readonly record struct Overtone(double Ratio, double Level, double Patience);

    private readonly Overtone[] overtones;
    private readonly double ringing;
    private readonly double knock;
    private readonly double tremolo;
    private readonly bool damped;

    private Mallet(double ringing, double knock, double tremolo, bool damped, params Overtone[] overtones) =>
        (this.ringing, this.knock, this.tremolo, this.damped, this.overtones) = (ringing, knock, tremolo, damped, overtones);

    public static Mallet Vibraphone { get; } = new(3.2, 0.03, 0.16, true,
        new(1, 1, 1), new(3.98, 0.16, 0.3), new(9.9, 0.03, 0.08));

    public static Mallet Marimba { get; } = new(0.9, 0.12, 0, false,
        new(1, 1, 1), new(3.93, 0.22, 0.35), new(9.2, 0.05, 0.12));

    public static Mallet Celesta { get; } = new(1.8, 0.06, 0, false,
        new(1, 1, 1), new(2.003, 0.12, 0.7), new(4.08, 0.14, 0.4), new(6.6, 0.04, 0.15));

    /// <summary>
    /// Overtones at 1 and 1.004 beat slowly against each other: at 500 Hz they lie 2 Hz apart. The
    /// two bells below shimmer by the same means.
    /// </summary>
    public static Mallet MusicBox { get; } = new(1.6, 0.05, 0, false,
        new(1, 0.8, 1), new(1.004, 0.3, 1.2), new(2.76, 0.1, 0.5), new(6.27, 0.08, 0.15));

    /// <summary>The little bell on the front desk.</summary>
    public static Mallet DeskBell { get; } = new(1.9, 0.07, 0, false,
        new(1, 0.7, 1), new(1.0035, 0.45, 1.1), new(2.32, 0.36, 0.6), new(4.25, 0.24, 0.36), new(6.63, 0.12, 0.2));

    /// <summary>
    /// The great one that nobody has rung for so long: the little one's big sister, with a hum below it and, what few bells
    /// have, a major third.
    /// </summary>
    public static Mallet HouseBell { get; } = new(6, 0.05, 0, false,
        new(0.5, 0.4, 1.3), new(1, 0.7, 1), new(1.0025, 0.45, 1.1), new(1.26, 0.16, 0.7), new(1.5, 0.2, 0.6), new(2, 0.5, 0.75),
        new(2.004, 0.2, 0.7), new(2.66, 0.2, 0.45), new(3.01, 0.26, 0.4), new(4.25, 0.24, 0.3), new(5.4, 0.18, 0.22),
        new(6.63, 0.15, 0.17), new(8.2, 0.11, 0.13), new(10.4, 0.08, 0.1), new(13.1, 0.05, 0.07), new(16.3, 0.03, 0.05));

    public float[] Play(int pitch, double seconds, double force, Random random)
    {
        var frequency = Pitch.Frequency(pitch);
        // This local hides the field of the same name. At 523 Hz it equals the field, and an
        // octave higher it is about 0.71 of it.
        var ringing = this.ringing * Math.Pow(523 / frequency, 0.5);
        var length = damped ? Math.Min(ringing, seconds + 0.5) : ringing;
        var sound = new float[Studio.Frames(length)];
        foreach (var overtone in overtones)
        {
            // High overtones lose more under a light stroke: at force 0.5 a ratio of 1 keeps 0.5,
            // a ratio of 3 about 0.35.
            var softness = Math.Pow(force, Math.Log2(overtone.Ratio + 1) * 0.5 + 0.5);
            Tone.AddRinging(sound, frequency * overtone.Ratio, 0.5 * overtone.Level * softness, ringing * overtone.Patience);
        }
        // No longer than the sound itself, so the loop that mixes it in cannot run past the end.
        var knock = new float[Math.Min(sound.Length, Studio.Frames(0.03))];
        Tone.AddNoise(knock, random, Filter.BandPass(Math.Min(3000, frequency * 1.7), 0.8), this.knock * 4 * force, 0.001, 0.02);
        for (var i = 0; i < knock.Length; i++) sound[i] += knock[i];
        if (tremolo > 0)
            for (var i = 0; i < sound.Length; i++)
                sound[i] *= (float)(1 - tremolo * (0.5 - 0.5 * Math.Cos(2 * Math.PI * 4.6 * i / Studio.Rate)));
        // Both ways the fade ends with the buffer. A damped note of one second that could ring
        // longer gets 1.5 seconds, and its fade begins at 1.05.
        return damped
            ? Tone.Shape(sound, 0.0015, Math.Max(0.05, length - 0.45), 0.45)
            : Tone.Shape(sound, 0.0015, length * 0.8, length * 0.2);
    }
}
