/*
 * Plucks a string by sending a ring of noise round a delay line. Pluck fills the line with one
 * round of shaped noise; Play then reads each cell, sends it out, and writes it back softened and
 * slightly weaker for the next round. The length of the line, with the small delays of the filters
 * in the loop, sets the pitch.
 */
using BrassKey.Workbench.Sounds.Craft;

namespace BrassKey.Workbench.Sounds.Players;

/// <summary>A pluck sends noise round and round a string until only the note is left.</summary>
internal sealed class PluckedString : IInstrument
{
    private readonly double ringing;
    private readonly double brightness;
    private readonly double damper;

    private PluckedString(double ringing, double brightness, double damper) =>
        (this.ringing, this.brightness, this.damper) = (ringing, brightness, damper);

    /// <summary>Violins and violas, picked with a finger.</summary>
    public static PluckedString Pizzicato { get; } = new(0.7, 2200, 0.12);

    public static PluckedString Guitar { get; } = new(2.4, 2600, 0.06);

    public static PluckedString Harp { get; } = new(3.5, 3200, 0.8);

    public float[] Play(int pitch, double seconds, double force, Random random)
    {
        var frequency = Pitch.Frequency(pitch);
        var sound = new float[Studio.Frames(Math.Min(ringing, seconds + damper))];
        var period = Studio.Rate / frequency;
        // Averaging two samples delays by half a sample, and the filter with bend makes up the
        // fraction left over. A period of 100.25 samples becomes 99 + 0.5 + 0.75. Taking off 0.3
        // more keeps that fraction between 0.3 and 1.3.
        var length = (int)(period - 0.5 - 0.3);
        var fraction = period - 0.5 - length;
        var bend = (1 - fraction) / (1 + fraction);
        // The loss for one round, chosen so that a thousandth is left after the ringing time. A
        // guitar at 100 Hz goes round 240 times in 2.4 seconds and keeps about 0.972 each time.
        var keep = Math.Pow(0.001, 1 / (frequency * ringing));
        var line = Pluck(length, force, random);

        double last = 0, lastIn = 0, lastOut = 0;
        for (var i = 0; i < sound.Length; i++)
        {
            var at = i % length;
            var moving = line[at];
            var softened = (moving + last) * 0.5 * keep;
            last = moving;
            // Needs the previous input and output, so lastIn may be replaced only after this line.
            lastOut = bend * (softened - lastOut) + lastIn;
            lastIn = softened;
            line[at] = lastOut;
            sound[i] = (float)moving;
        }
        Filter.HighPass(frequency * 0.6).Run(sound);
        return Tone.Shape(sound, 0.001, sound.Length / (double)Studio.Rate - damper, damper);
    }

    private double[] Pluck(int length, double force, Random random)
    {
        var soft = Filter.LowPass(brightness * (0.6 + 0.4 * force));
        var noise = new double[length];
        // The second round is kept: the filter has settled and the noise closes into a ring.
        var raw = Enumerable.Range(0, length).Select(_ => random.NextDouble() * 2 - 1).ToArray();
        foreach (var sample in raw) soft.Next(sample);
        for (var i = 0; i < length; i++) noise[i] = soft.Next(raw[i]);
        // Plucked at a fifth of the string: that takes the hollow overtones out.
        var plucked = new double[length];
        // Overtones whose number divides by five are the same at both points and cancel, or nearly
        // so when the length does not divide by five.
        for (var i = 0; i < length; i++) plucked[i] = noise[i] - noise[(i + length * 4 / 5) % length];
        // Without the mean no constant offset goes round the line, and dividing by the loudness
        // makes chance noise equally strong from pluck to pluck, at 0.3 * force.
        var mean = plucked.Average();
        var loudness = Math.Sqrt(plucked.Average(sample => (sample - mean) * (sample - mean)));
        for (var i = 0; i < length; i++) plucked[i] = (plucked[i] - mean) / loudness * 0.3 * force;
        return plucked;
    }
}
