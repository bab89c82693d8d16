/*
 * Packs a mesh into two static buffers once, then draws many instances of it with one call. The
 * constructor records the layout of the vertices in a vertex array, but leaves the instance
 * attributes without a source. Draw points those at whatever array buffer the caller has bound, so
 * the buffer of instances must be bound before each Draw. All of it needs the GL context, and
 * Dispose frees the three GL objects.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Halvorn.Engine.Modelling;
using Silk.NET.OpenGL;

namespace Halvorn.Engine.Rendering.Graphics;

/// <summary>A mesh in the memory of the graphics card.</summary>
internal sealed unsafe class GpuMesh : IDisposable
{
    private const int FirstOfInstance = 7;

    private readonly GL gl;
    private readonly uint array, corners, vertexBuffer, triangleBuffer;

    public GpuMesh(GL gl, Mesh mesh)
    {
        (this.gl, corners) = (gl, (uint)mesh.Triangles.Length);
        var packed = new Corner[mesh.Vertices.Length];
        // A mesh without skins gets zero bones and weights; otherwise there must be a skin for
        // each vertex.
        for (var i = 0; i < packed.Length; i++) packed[i] = new Corner(mesh.Vertices[i], mesh.Skins.Length > 0 ? mesh.Skins[i] : default);

        array = gl.GenVertexArray();
        // This comes before the uploads because the vertex array remembers which element buffer is
        // bound while it is active.
        gl.BindVertexArray(array);
        triangleBuffer = Upload(BufferTargetARB.ElementArrayBuffer, mesh.Triangles);
        vertexBuffer = Upload(BufferTargetARB.ArrayBuffer, packed);
        // The calls below follow the order of Corner's fields, as each moves the offset on: 12
        // bytes for the position, then 4 for each of the rest, 36 in all. A field that is moved or
        // added there must be changed here too.
        var offset = 0;
        Attribute(0, 3, VertexAttribPointerType.Float, false, sizeof(Vector3));
        Attribute(1, 4, VertexAttribPointerType.Int2101010Rev, true);
        Attribute(2, 4, VertexAttribPointerType.UnsignedByte, true);
        Attribute(3, 4, VertexAttribPointerType.UnsignedByte, true);
        Attribute(4, 2, VertexAttribPointerType.HalfFloat, false);
        Attribute(5, 4, VertexAttribPointerType.UnsignedByte, false);
        Attribute(6, 4, VertexAttribPointerType.UnsignedByte, true);
        for (var i = FirstOfInstance; i < FirstOfInstance + sizeof(ModelInstance) / sizeof(Vector4); i++)
        {
            gl.EnableVertexAttribArray((uint)i);
            // Moves on once per instance instead of once per vertex.
            gl.VertexAttribDivisor((uint)i, 1);
        }

        void Attribute(uint place, int length, VertexAttribPointerType type, bool share, int size = sizeof(uint))
        {
            gl.EnableVertexAttribArray(place);
            gl.VertexAttribPointer(place, length, type, share, (uint)sizeof(Corner), (void*)offset);
            offset += size;
        }
    }

    /// <summary>Draws it at places that lie one after another in the buffer that is bound.</summary>
    public void Draw(int first, int count)
    {
        gl.BindVertexArray(array);
        // The start is put into the pointers, so instance 0 of the call reads entry number first
        // of the buffer.
        for (var i = 0; i < sizeof(ModelInstance) / sizeof(Vector4); i++)
            gl.VertexAttribPointer(
                (uint)(FirstOfInstance + i), 4, VertexAttribPointerType.Float, false, (uint)sizeof(ModelInstance),
                (void*)(first * sizeof(ModelInstance) + i * sizeof(Vector4)));
        gl.DrawElementsInstanced(PrimitiveType.Triangles, corners, DrawElementsType.UnsignedInt, null, (uint)count);
    }

    public void Dispose()
    {
        gl.DeleteVertexArray(array);
        gl.DeleteBuffer(vertexBuffer);
        gl.DeleteBuffer(triangleBuffer);
    }

    private uint Upload<T>(BufferTargetARB target, T[] data) where T : unmanaged
    {
        var buffer = gl.GenBuffer();
        gl.BindBuffer(target, buffer);
        gl.BufferData<T>(target, data, BufferUsageARB.StaticDraw);
        return buffer;
    }

    /// <summary>A vertex in few bytes. Colours are stored as roots, where dark ones keep their steps.</summary>
    [StructLayout(LayoutKind.Sequential)]
    private readonly record struct Corner(
        Vector3 Position, uint Normal, uint Colour, uint Finish, uint Picture, uint Bones, uint Weights)
    {
        public Corner(Vertex vertex, Skin skin) : this(
            vertex.Position,
            Tenth(vertex.Normal.X) | Tenth(vertex.Normal.Y) << 10 | Tenth(vertex.Normal.Z) << 20,
            Bytes(new(Vector3.SquareRoot(Vector3.Clamp(vertex.Colour, Vector3.Zero, Vector3.One)), vertex.Open)),
            Bytes(new(vertex.Gloss, vertex.Glow, vertex.Marks, vertex.Dye / 255f)),
            BitConverter.HalfToUInt16Bits((Half)vertex.Picture.X) | (uint)BitConverter.HalfToUInt16Bits((Half)vertex.Picture.Y) << 16,
            (uint)(skin.A | skin.B << 8 | skin.C << 16 | skin.D << 24),
            Bytes(skin.Weights)) { }

        /// <summary>
        /// The mask keeps the sign bits of negative numbers out of the neighbouring fields: -1
        /// becomes -511, stored as 513.
        /// </summary>
        private static uint Tenth(float value) => (uint)(int)MathF.Round(Math.Clamp(value, -1, 1) * 511) & 1023;

        private static uint Bytes(Vector4 shares)
        {
            // The cast cuts off fractions, so the added half rounds: 0.5 gives 128, and 1 gives
            // 255.5, which still fits a byte as 255.
            shares = Vector4.Clamp(shares, Vector4.Zero, Vector4.One) * 255 + new Vector4(0.5f);
            return (uint)shares.X | (uint)shares.Y << 8 | (uint)shares.Z << 16 | (uint)shares.W << 24;
        }
    }
}
