/*
 * Paints a row of numbered tiles into the layers of one array texture, all within the constructor,
 * and afterwards only binds or deletes it. The constructor changes the viewport and the blend,
 * depth and culling switches, and leaves no framebuffer of its own bound.
 */
using Silk.NET.OpenGL;

namespace Halvorn.Engine.Rendering.Drawing;

/// <summary>Small pictures that a shader paints once, one above the other in one texture. To be made before a frame is drawn.</summary>
internal sealed class TileSet : IDisposable
{
    private readonly GL gl;
    private readonly uint texture;

    /// <param name="painter">Gets the number of the tile as "number", and is let go of.</param>
    public unsafe TileSet(GL gl, ShaderProgram painter, int count, int size)
    {
        (this.gl, Count, texture) = (gl, count, gl.GenTexture());
        gl.ActiveTexture(TextureUnit.Texture0 + TextureUnits.Workbench);
        gl.BindTexture(TextureTarget.Texture2DArray, texture);
        gl.TexImage3D(
            TextureTarget.Texture2DArray, 0, InternalFormat.Rgba8, (uint)size, (uint)size, (uint)count, 0, PixelFormat.Rgba,
            PixelType.UnsignedByte, null);
        // Reads from mipmaps, so the texture is complete only after GenerateMipmap below.
        gl.TexParameter(TextureTarget.Texture2DArray, TextureParameterName.TextureMinFilter, (int)GLEnum.LinearMipmapNearest);

        gl.Disable(EnableCap.DepthTest);
        gl.Disable(EnableCap.CullFace);
        gl.Disable(EnableCap.Blend);
        var (buffer, nothing) = (gl.GenFramebuffer(), gl.GenVertexArray());
        // The core profile draws nothing without a vertex array, even an empty one; the triangle
        // gets no attributes.
        gl.BindVertexArray(nothing);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, buffer);
        gl.Viewport(0, 0, (uint)size, (uint)size);
        painter.Use();
        for (var number = 0; number < count; number++)
        {
            gl.FramebufferTextureLayer(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, texture, 0, number);
            // The cast picks the overload for floats, as OpenGL refuses an integer for a float
            // uniform.
            painter.Set("number", (float)number);
            gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
        }
        // Has to follow the last tile, since the smaller levels are reckoned from the finished
        // layers. The workbench unit is still active here.
        gl.GenerateMipmap(TextureTarget.Texture2DArray);
        gl.DeleteFramebuffer(buffer);
        gl.DeleteVertexArray(nothing);
        painter.Dispose();
    }

    public int Count { get; }

    public void Bind(int unit)
    {
        gl.ActiveTexture(TextureUnit.Texture0 + unit);
        gl.BindTexture(TextureTarget.Texture2DArray, texture);
    }

    public void Dispose() => gl.DeleteTexture(texture);
}
