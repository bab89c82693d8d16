namespace Halvorn.Engine.Audio.Synthesis;

/// <summary>What every sound goes through last: room, no rumble, less edge, one loudness, gentle limiting, clean ends.</summary>
/// <param name="Room">How much of the room is heard, from 0 to 1.</param>
public sealed record Finish(float Loudness, float Room, float RoomSeconds)
{
    private const float Silence = 0.002f;

    /// <param name="clip">Has samples of its own on either side, which are changed: a piece of music is too large to be there twice.</param>
    public Clip Apply(Clip clip)
    {
        Sound(clip);
        var gain = clip.GainTo(Loudness);
        foreach (var side in new[] { clip.Left, clip.Right })
            for (var i = 0; i < side.Length; i++) side[i] = Limit(side[i] * gain);
        return clip.Loops ? clip : Trimmed(clip);
    }

    private void Sound(Clip clip)
    {
        var (length, room) = (clip.Left.Length, new Room(RoomSeconds));
        var (left, right) = (new Side(), new Side());
        var door = new Filter(FilterKind.High);
        door.Tune(250, 0.7f);

        // A loop is led in by its own end, so that room and filters already know what came before.
        for (var i = clip.Loops ? -Math.Min(length, 2 * Clip.Rate) : 0; i < length; i++)
        {
            var from = i < 0 ? i + length : i;
            var (leftSample, rightSample) = (clip.Left[from], clip.Right[from]);
            if (Room > 0)
            {
                var (leftWall, rightWall) = room.Answer(door.Pass(0.5f * (leftSample + rightSample)));
                leftSample += Room * leftWall;
                rightSample += Room * rightWall;
            }
            (leftSample, rightSample) = (left.Pass(leftSample), right.Pass(rightSample));
            if (i >= 0) (clip.Left[i], clip.Right[i]) = (leftSample, rightSample);
        }
    }

    /// <summary>Rounds off what would be too loud.</summary>
    public static float Limit(float sample)
    {
        const float free = 0.6f, rest = 0.3f;
        return Math.Abs(sample) < free ? sample : MathF.CopySign(free + rest * MathF.Tanh((Math.Abs(sample) - free) / rest), sample);
    }

    private static Clip Trimmed(Clip clip)
    {
        var end = clip.Left.Length;
        while (end > Clip.Rate / 20 && Math.Abs(clip.Left[end - 1]) < Silence && Math.Abs(clip.Right[end - 1]) < Silence) end--;
        return new(Faded(clip.Left), Faded(clip.Right));

        float[] Faded(float[] side)
        {
            var (kept, fade) = (side[..end], end / 5);
            for (var i = 0; i < fade; i++) kept[end - 1 - i] *= (float)i / fade * (2 - (float)i / fade);
            return kept;
        }
    }

    private struct Side
    {
        private Filter rumble = new(FilterKind.High), edge = new(FilterKind.Band);

        public Side()
        {
            rumble.Tune(45, 0.7f);
            edge.Tune(3600, 0.7f);
        }

        public float Pass(float sample)
        {
            sample = rumble.Pass(sample);
            return sample - 0.25f * edge.Pass(sample);
        }
    }
}
