using System.Runtime.InteropServices;
using Halvorn.Engine.Audio.Synthesis;
using Microsoft.Win32.SafeHandles;

namespace Halvorn.Engine.Audio;

/// <summary>The samples of a sound, left and right in turn. They stay in the sound's file, if it has one, and are read as they are heard.</summary>
internal sealed class Take
{
    /// <summary>One moment more than it has, for what lies between the last one and the next.</summary>
    private readonly short[] samples = [];

    private readonly SafeFileHandle? file;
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
    /// <param name="reader">Stands where the take begins, and is led behind it.</param>
    public Take(SafeFileHandle file, BinaryReader reader)
    {
        (Length, this.file) = (reader.ReadInt32(), file);
        start = reader.BaseStream.Position;
        reader.BaseStream.Position += 2 * sizeof(short) * (Length + 1L);
    }

    /// <summary>In moments, each of which has a sample on either side.</summary>
    public int Length { get; }

    public void Write(BinaryWriter writer)
    {
        writer.Write(Length);
        writer.Write(MemoryMarshal.AsBytes<short>(samples));
    }

    /// <summary>The samples from a moment on: at least that one and the next.</summary>
    /// <param name="room">Takes as many as fit, unless they are in memory anyway.</param>
    public ReadOnlySpan<short> From(int moment, Span<short> room)
    {
        if (file is null) return samples.AsSpan(2 * moment);
        var bytes = MemoryMarshal.AsBytes(room);
        var read = 0;
        try { read = RandomAccess.Read(file, bytes, start + 2 * sizeof(short) * (long)moment); }
        // A disk that fails is met with silence.
        catch (IOException) { }
        bytes[read..].Clear();
        return room;
    }
}
