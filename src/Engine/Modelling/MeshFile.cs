/*
 * Saves a mesh to a stream and builds it again from a file. What all levels share, such as bones
 * and dyes, is written once at the start; then come the corners and triangles of each level, from
 * the finest to the coarsest. No field carries a tag, so both methods must go through the fields
 * in the same order and with the same types.
 */
using System.Numerics;
using System.Text;

namespace Halvorn.Engine.Modelling;

/// <summary>A mesh with its coarser ones, as it is kept on disk.</summary>
internal static class MeshFile
{
    public static void Write(Stream stream, Mesh mesh)
    {
        using var writer = new BinaryWriter(stream, Encoding.UTF8, leaveOpen: true);
        writer.Write(mesh.Name);
        writer.Write(mesh.Size);
        writer.Write(mesh.Airy);
        writer.Write(mesh.Sway);
        writer.Write((int)mesh.Markings.Pattern);
        writer.Write(mesh.Markings.Scale);
        Write(mesh.Markings.Paint.Colour);
        writer.Write(mesh.Dyes.Count);
        foreach (var (name, colour) in mesh.Dyes)
        {
            writer.Write(name);
            Write(colour);
        }
        writer.Write(mesh.Bones.Count);
        foreach (var (name, parent, pivot, loose) in mesh.Bones)
        {
            writer.Write(name);
            writer.Write(parent);
            Write(pivot);
            writer.Write(loose);
        }
        for (var level = mesh; level is not null; level = level.Coarser) new MeshBody(level.Corners, level.Triangles).Write(writer);
        // No count of levels is written, so this body without corners tells the reader where to
        // stop.
        new MeshBody([], []).Write(writer);

        void Write(Vector3 vector)
        {
            writer.Write(vector.X);
            writer.Write(vector.Y);
            writer.Write(vector.Z);
        }
    }

    /// <summary>The file stays open: it can be deleted, and still be read.</summary>
    public static Mesh Read(FileStream stream)
    {
        using var reader = new BinaryReader(stream, Encoding.UTF8, leaveOpen: true);
        var (name, size, airy, sway) = (reader.ReadString(), reader.ReadSingle(), reader.ReadBoolean(), reader.ReadSingle());
        var (pattern, scale, paint) = ((Pattern)reader.ReadInt32(), reader.ReadSingle(), new Paint(ReadVector()));
        var dyes = new Dye[reader.ReadInt32()];
        for (var i = 0; i < dyes.Length; i++) dyes[i] = new Dye(reader.ReadString(), ReadVector());
        var bones = new Bone[reader.ReadInt32()];
        for (var i = 0; i < bones.Length; i++) bones[i] = new Bone(reader.ReadString(), reader.ReadInt32(), ReadVector(), reader.ReadSingle());
        // A handle of its own, which closing the caller's stream doesn't close. The first body
        // starts right behind the last bone, where the reader has stopped.
        var file = File.OpenHandle(stream.Name, share: FileShare.Read | FileShare.Delete);
        var first = new StoredBody(file, stream.Position);
        return ReadLevel(first, first.Read());

        // A thing that is all glass has an empty mesh besides, so only the coarser ones end with the first that has no corners.
        Mesh ReadLevel(StoredBody stored, MeshBody body)
        {
            // Reads one body ahead to see whether the end is reached, and hands it on so that it
            // isn't read twice. Two levels take three reads: fine, coarse, empty.
            var next = stored.Behind(body);
            var coarser = next.Read();
            return new Mesh(name, body, bones, coarser.Corners is [] ? null : ReadLevel(next, coarser), stored)
            {
                Size = size, Airy = airy, Sway = sway, Markings = new Markings(pattern, paint, scale), Dyes = dyes,
            };
        }

        Vector3 ReadVector() => new(reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle());
    }
}
