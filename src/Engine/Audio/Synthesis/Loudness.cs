/*
 * Weighs the samples of both sides with two filters, sums their squares in short hops, and turns
 * the loudest window or the whole loop into decibels. The sides' energies are added, so two equal
 * sides count 3 decibels more than one.
 */
namespace Halvorn.Engine.Audio.Synthesis;

/// <summary>Loudness as an ear weighs it (ITU-R BS.1770), in decibels below full scale.</summary>
public static class Loudness
{
    private const int Window = Clip.Rate / 10;
    /// <summary>
    /// Four hops make a window, so windows overlap and a short peak is caught wherever it lies.
    /// </summary>
    private const int Hop = Clip.Rate / 40;

    /// <summary>Of an effect its loudest tenth of a second, of a loop the whole.</summary>
    public static float Of(Clip clip)
    {
        // Rounded up, so that a last, incomplete hop has its place.
        var hops = new double[(clip.Left.Length + Hop - 1) / Hop];
        Weigh(clip.Left, hops);
        // Compares the arrays themselves, not their contents: a shared one need be weighed just
        // once.
        if (clip.Left == clip.Right) for (var i = 0; i < hops.Length; i++) hops[i] *= 2;
        else Weigh(clip.Right, hops);

        // A sound shorter than a window is still divided by the whole window, and so counts as
        // quieter.
        var energy = clip.Loops
            ? hops.Sum() / clip.Left.Length
            : Enumerable.Range(0, hops.Length).Max(start => hops.Skip(start).Take(Window / Hop).Sum()) / Window;
        // The tiny addend keeps the logarithm finite: silence gives -120.7.
        return (float)(10 * Math.Log10(energy + 1e-12) - 0.7);
    }

    private static void Weigh(float[] samples, double[] hops)
    {
        // Fresh for each side, since Pass changes the filter's memory.
        var head = Section.Shelf(1681.97, 4, 0.7072);
        var bass = Section.HighPass(38.14, 0.5003);
        for (var i = 0; i < samples.Length; i++)
        {
            var heard = bass.Pass(head.Pass(samples[i]));
            hops[i / Hop] += heard * heard;
        }
    }

    private struct Section(double b0, double b1, double b2, double a1, double a2)
    {
        private double first, second;

        public double Pass(double sample)
        {
            var result = b0 * sample + first;
            first = b1 * sample - a1 * result + second;
            second = b2 * sample - a2 * result;
            return result;
        }

        public static Section Shelf(double hertz, double decibels, double tight)
        {
            var edge = Math.Tan(Math.PI * hertz / Clip.Rate);
            // Low tones pass unchanged and high ones are raised: 4 decibels make a factor of about
            // 1.58.
            var (high, band) = (Math.Pow(10, decibels / 20), Math.Pow(10, decibels / 40));
            var scale = 1 + edge / tight + edge * edge;
            return new(
                (high + band * edge / tight + edge * edge) / scale, 2 * (edge * edge - high) / scale,
                (high - band * edge / tight + edge * edge) / scale, 2 * (edge * edge - 1) / scale, (1 - edge / tight + edge * edge) / scale);
        }

        public static Section HighPass(double hertz, double tight)
        {
            var edge = Math.Tan(Math.PI * hertz / Clip.Rate);
            var scale = 1 + edge / tight + edge * edge;
            // The first three add up to 0, so a constant offset vanishes.
            return new(1, -2, 1, 2 * (edge * edge - 1) / scale, (1 - edge / tight + edge * edge) / scale);
        }
    }
}
