/*
 * Adds reverberation to a single stream of samples. Answer scatters a sample through three walls,
 * reads eight delay lines, and feeds their dulled mixture back into them. Since the buffers
 * remember what came before, each stream needs a room of its own and must send its samples in
 * order.
 */
namespace Halvorn.Engine.Audio.Synthesis;

/// <summary>
/// A small wooden hall: eight echoes that feed each other and grow duller each time. It answers as loudly as it is spoken to.
/// </summary>
internal sealed class Room
{
    /// <summary>
    /// In samples. They are primes, so the echoes seldom fall together.
    /// </summary>
    private static readonly int[] Ways = [1009, 1193, 1327, 1511, 1699, 1847, 2017, 2203];

    private readonly Scatter[] walls = [new(149), new(223), new(367)];

    private readonly float[][] echoes = [.. Ways.Select(way => new float[way])];
    private readonly int[] places = new int[Ways.Length];
    private readonly float[] keep;
    private readonly float level;
    private readonly float[] dulled = new float[Ways.Length];

    public Room(float seconds)
    {
        // After the given seconds a thousandth is left. A way a tenth as long keeps about 0.5 each
        // time round, as ten rounds make 0.001.
        keep = [.. Ways.Select(way => MathF.Pow(0.001f, way / (seconds * Clip.Rate)))];
        level = 0.45f / MathF.Sqrt(seconds);
    }

    public (float Left, float Right) Answer(float sample)
    {
        foreach (var wall in walls) sample = wall.Pass(sample);

        var (sum, left, right) = (0f, 0f, 0f);
        for (var i = 0; i < dulled.Length; i++)
        {
            // Goes just part of the way to the new value, so high tones die away sooner.
            dulled[i] += 0.55f * (echoes[i][places[i]] * keep[i] - dulled[i]);
            sum += dulled[i];
            if ((i & 1) == 0) left += dulled[i];
            else right += dulled[i];
        }
        for (var i = 0; i < dulled.Length; i++)
        {
            // Taking off a quarter of the sum mixes the eight without changing their energy: a
            // lone 1 returns as 0.75 in its own line and -0.25 in the seven others, and the
            // squares still add up to 1.
            echoes[i][places[i]] = sample + dulled[i] - sum / 4;
            if (++places[i] == echoes[i].Length) places[i] = 0;
        }
        return (left * level, right * level);
    }

    /// <summary>Breaks one echo into many.</summary>
    private sealed class Scatter(int way)
    {
        private readonly float[] past = new float[way];
        private int place;

        public float Pass(float sample)
        {
            var heard = past[place];
            past[place] = sample + 0.6f * heard;
            if (++place == way) place = 0;
            // The place has moved on, so this steps back to the value just written. A lone 1 gives
            // -0.6 at once and 0.64 one way later.
            return heard - 0.6f * past[place == 0 ? way - 1 : place - 1];
        }
    }
}
