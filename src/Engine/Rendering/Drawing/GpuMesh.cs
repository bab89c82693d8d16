/*
 * Copies a mesh's triangles and corners into buffers once, records in a vertex array how they are
 * read, and draws many places of it with one call. Attributes 0 to 6 come from the mesh's own
 * corners, those from 7 on from the buffer of FramePlaces, which is not owned here. Draw therefore
 * needs the frame's places uploaded beforehand, and takes a first and count within them.
 */
using System.Numerics;
using Halvorn.Engine.Modelling;
using Silk.NET.OpenGL;

namespace Halvorn.Engine.Rendering.Drawing;

/// <summary>A mesh in the memory of the graphics card.</summary>
internal sealed unsafe class GpuMesh : IDisposable
{
    private const int FirstOfInstance = 7;
    /// <summary>
    /// Eight vectors of 16 bytes, 128 / 16 = 8, so a place fills attributes 7 to 14.
    /// </summary>
    private static readonly int VectorsOfInstance = sizeof(ModelInstance) / sizeof(Vector4);

    private readonly GL gl;
    private readonly FramePlaces places;
    private readonly uint array, corners, vertexBuffer, triangleBuffer;

    /// <param name="places">Where it will be drawn.</param>
    public GpuMesh(GL gl, Mesh mesh, FramePlaces places)
    {
        (this.gl, this.places, corners) = (gl, places, (uint)mesh.TriangleCount * 3);
        array = gl.GenVertexArray();
        gl.BindVertexArray(array);
        using (var body = mesh.Lend())
        {
            // The vertex array remembers its element buffer, so this must happen while it is
            // bound.
            triangleBuffer = Upload(BufferTargetARB.ElementArrayBuffer, body.Triangles);
            vertexBuffer = Upload(BufferTargetARB.ArrayBuffer, body.Corners);
        }
        var offset = 0;
        // Each call reads from the array buffer bound last, the corners, and moves the offset on:
        // 12 bytes, then 4 each. Order and sizes must match the fields of Corner.
        Attribute(0, 3, VertexAttribPointerType.Float, false, sizeof(Vector3));
        Attribute(1, 4, VertexAttribPointerType.Int2101010Rev, true);
        Attribute(2, 4, VertexAttribPointerType.UnsignedByte, true);
        Attribute(3, 4, VertexAttribPointerType.UnsignedByte, true);
        Attribute(4, 2, VertexAttribPointerType.HalfFloat, false);
        Attribute(5, 4, VertexAttribPointerType.UnsignedByte, false);
        Attribute(6, 4, VertexAttribPointerType.UnsignedByte, true);
        for (var i = FirstOfInstance; i < FirstOfInstance + VectorsOfInstance; i++)
        {
            gl.EnableVertexAttribArray((uint)i);
            gl.VertexAttribDivisor((uint)i, 1);
        }
        // Binds another array buffer, so it must follow the attributes of the corners.
        BeginAt(0);

        void Attribute(uint place, int length, VertexAttribPointerType type, bool share, int size = sizeof(uint))
        {
            gl.EnableVertexAttribArray(place);
            gl.VertexAttribPointer(place, length, type, share, (uint)sizeof(Corner), (void*)offset);
            offset += size;
        }
    }

    /// <summary>Draws it at some places of the frame that lie one after another.</summary>
    public void Draw(int first, int count)
    {
        gl.BindVertexArray(array);
        // Some drivers translate the shaders anew for an array that keeps changing.
        if (places.CanBeginAnywhere)
        {
            gl.DrawElementsInstancedBaseInstance(
                PrimitiveType.Triangles, corners, DrawElementsType.UnsignedInt, null, (uint)count, (uint)first);
            return;
        }
        BeginAt(first);
        gl.DrawElementsInstanced(PrimitiveType.Triangles, corners, DrawElementsType.UnsignedInt, null, (uint)count);
    }

    public void Dispose()
    {
        gl.DeleteVertexArray(array);
        gl.DeleteBuffer(vertexBuffer);
        gl.DeleteBuffer(triangleBuffer);
    }

    /// <summary>
    /// Points the attributes at a place: for first 3, vector 2 starts at 3 * 128 + 2 * 16 = 416
    /// bytes.
    /// </summary>
    private void BeginAt(int first)
    {
        places.Bind();
        for (var i = 0; i < VectorsOfInstance; i++)
            gl.VertexAttribPointer(
                (uint)(FirstOfInstance + i), 4, VertexAttribPointerType.Float, false, (uint)sizeof(ModelInstance),
                (void*)(first * sizeof(ModelInstance) + i * sizeof(Vector4)));
    }

    private uint Upload<T>(BufferTargetARB target, ReadOnlySpan<T> data) where T : unmanaged
    {
        var buffer = gl.GenBuffer();
        gl.BindBuffer(target, buffer);
        gl.BufferData(target, data, BufferUsageARB.StaticDraw);
        return buffer;
    }
}
