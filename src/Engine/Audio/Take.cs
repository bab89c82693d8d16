using System.Runtime.InteropServices;
using Halvorn.Engine.Audio.Synthesis;

namespace Halvorn.Engine.Audio;

/// <summary>The samples of a sound, left and right in turn. They stay in the sound's file, if it has one.</summary>
internal sealed class Take
{
    /// <summary>One moment more than it has, for what lies between the last one and the next.</summary>
    private readonly short[] samples = [];

    private readonly Stream? file;
    private readonly long start;

    public Take(Clip clip)
    {
        Length = clip.Left.Length;
        samples = new short[2 * (Length + 1)];
        for (var i = 0; i <= Length; i++)
        {
            var from = i < Length ? i : clip.Loops ? 0 : Length - 1;
            (samples[2 * i], samples[2 * i + 1]) = ((short)(clip.Left[from] * short.MaxValue), (short)(clip.Right[from] * short.MaxValue));
        }
    }

    /// <param name="file">Is read from for as long as the take is there.</param>
    /// <param name="reader">Stands in it where the take begins, and is led behind it.</param>
    public Take(Stream file, BinaryReader reader)
    {
        (Length, this.file) = (reader.ReadInt32(), file);
        start = file.Position;
        file.Position += 2 * sizeof(short) * (Length + 1L);
    }

    /// <summary>In moments, each of which has a sample on either side.</summary>
    public int Length { get; }

    public void Write(BinaryWriter writer)
    {
        writer.Write(Length);
        writer.Write(MemoryMarshal.AsBytes<short>(samples));
    }

    /// <summary>Fills a page from a moment on. It may take long: only <see cref="PageReader"/> does it.</summary>
    /// <param name="loops">The end is followed by the beginning, otherwise by silence.</param>
    public void Read(int moment, bool loops, Span<short> page)
    {
        var end = loops ? Length : Length + 1;
        do
        {
            var part = page[..Math.Min(page.Length, 2 * (end - moment))];
            Read(moment, part);
            page = page[part.Length..];
            moment = 0;
        }
        while (loops && page.Length > 0);
        page.Clear();
    }

    private void Read(int moment, Span<short> part)
    {
        if (file is null)
        {
            samples.AsSpan(2 * moment, part.Length).CopyTo(part);
            return;
        }
        var bytes = MemoryMarshal.AsBytes(part);
        var read = 0;
        try
        {
            file.Position = start + 2 * sizeof(short) * (long)moment;
            read = file.ReadAtLeast(bytes, bytes.Length, throwOnEndOfStream: false);
        }
        // A disk that fails is met with silence.
        catch (IOException) { }
        bytes[read..].Clear();
    }
}
