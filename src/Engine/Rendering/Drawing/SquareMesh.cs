/*
 * Holds a flat grid of triangles on the graphics card and draws it once for each item of a list.
 * The constructor records the grid and the layout of T in a vertex array; Draw then only uploads
 * the items and issues one instanced call. Attribute 0 is the grid point, and those from 1 on hold
 * the item, one Vector4 each.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Halvorn.Engine.Rendering.Drawing;

/// <summary>A square of size one, cut into pieces, that is drawn at many places, each told by one or more vectors.</summary>
internal sealed unsafe class SquareMesh<T> : IDisposable where T : unmanaged
{
    private readonly GL gl;
    private readonly uint array, points, triangles, places;
    private readonly int corners;

    public SquareMesh(GL gl, int pieces)
    {
        this.gl = gl;
        var row = pieces + 1;
        Vector2[] grid = [.. Enumerable.Range(0, row * row).Select(i => new Vector2(i % row, i / row) / pieces)];
        // Two triangles for each piece, from its first corner. With 2 pieces a row has 3 corners,
        // so piece 3 starts at 3 % 2 + 3 / 2 * 3 = 4 and gives 4, 7, 8 and 4, 8, 5. Indices are
        // ushort, so 255 pieces, with 256 * 256 corners, are the limit.
        ushort[] order = [.. Enumerable.Range(0, pieces * pieces).Select(i => i % pieces + i / pieces * row)
            .SelectMany(i => (int[])[i, i + row, i + row + 1, i, i + row + 1, i + 1]).Select(i => (ushort)i)];
        corners = order.Length;

        (array, points, triangles, places) = (gl.GenVertexArray(), gl.GenBuffer(), gl.GenBuffer(), gl.GenBuffer());
        gl.BindVertexArray(array);
        // The vertex array remembers this binding, so it has to be bound first.
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, triangles);
        gl.BufferData<ushort>(BufferTargetARB.ElementArrayBuffer, order, BufferUsageARB.StaticDraw);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, points);
        gl.BufferData<Vector2>(BufferTargetARB.ArrayBuffer, grid, BufferUsageARB.StaticDraw);
        gl.EnableVertexAttribArray(0);
        gl.VertexAttribPointer(0, 2, VertexAttribPointerType.Float, false, 0, null);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, places);
        // T must consist of whole Vector4s, as a remainder would not reach the shader.
        // ParticleInstance, for one, would fill attributes 1 to 3.
        for (var i = 0; i < sizeof(T) / sizeof(Vector4); i++)
        {
            gl.EnableVertexAttribArray((uint)i + 1);
            gl.VertexAttribPointer((uint)i + 1, 4, VertexAttribPointerType.Float, false, (uint)sizeof(T), (void*)(i * sizeof(Vector4)));
            // Moves on once per square instead of once per corner.
            gl.VertexAttribDivisor((uint)i + 1, 1);
        }
    }

    public void Draw(List<T> squares)
    {
        if (squares.Count == 0) return;
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, places);
        // Replaces the whole buffer, so nothing of an earlier call remains.
        gl.BufferData<T>(BufferTargetARB.ArrayBuffer, CollectionsMarshal.AsSpan(squares), BufferUsageARB.StreamDraw);
        gl.BindVertexArray(array);
        gl.DrawElementsInstanced(PrimitiveType.Triangles, (uint)corners, DrawElementsType.UnsignedShort, null, (uint)squares.Count);
    }

    public void Dispose()
    {
        gl.DeleteVertexArray(array);
        foreach (var buffer in (ReadOnlySpan<uint>)[points, triangles, places]) gl.DeleteBuffer(buffer);
    }
}
