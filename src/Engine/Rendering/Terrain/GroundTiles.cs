/*
 * Paints each kind of ground once into a layer of an array texture, so that drawing the land later
 * costs a lookup instead of the whole pattern. All the work is done in the constructor, which
 * needs the shaders ready; after that Bind only hands the texture to its unit, and Dispose deletes
 * it.
 */
using Halvorn.Engine.Rendering.Drawing;
using Silk.NET.OpenGL;

namespace Halvorn.Engine.Rendering.Terrain;

/// <summary>Each kind of ground, painted once onto a tile that is then laid wherever that kind lies.</summary>
internal sealed class GroundTiles : IDisposable
{
    private const int Size = 512;

    private readonly GL gl;
    private readonly uint texture;

    /// <summary>
    /// Changes the viewport and turns off depth testing and culling, so whoever draws next has to
    /// set these as needed.
    /// </summary>
    public unsafe GroundTiles(GL gl, ShaderSet shaders, int kinds)
    {
        (this.gl, Kinds, texture) = (gl, kinds, gl.GenTexture());
        gl.ActiveTexture(TextureUnit.Texture0 + TextureUnits.Workbench);
        gl.BindTexture(TextureTarget.Texture2DArray, texture);
        // One layer more than there are kinds, so that a kind's number is its layer; layer 0 is
        // never painted.
        gl.TexImage3D(
            TextureTarget.Texture2DArray, 0, InternalFormat.Rgba8, Size, Size, (uint)kinds + 1, 0, PixelFormat.Rgba, PixelType.UnsignedByte, null);
        gl.TexParameter(TextureTarget.Texture2DArray, TextureParameterName.TextureMinFilter, (int)GLEnum.LinearMipmapNearest);

        var buffer = gl.GenFramebuffer();
        // The triangle has no vertex data, but a core profile draws only with a vertex array
        // bound, so an empty one is used.
        var nothing = gl.GenVertexArray();
        gl.BindVertexArray(nothing);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, buffer);
        gl.Viewport(0, 0, Size, Size);
        gl.Disable(EnableCap.DepthTest);
        gl.Disable(EnableCap.CullFace);
        shaders.GroundTile.Use();
        for (var kind = 1; kind <= kinds; kind++)
        {
            gl.FramebufferTextureLayer(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, texture, 0, kind);
            shaders.GroundTile.Set("number", (float)kind);
            gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
        }
        // Has to follow the painting, as the smaller levels are made from the finished layers and
        // the filter above reads them.
        gl.GenerateMipmap(TextureTarget.Texture2DArray);
        gl.DeleteFramebuffer(buffer);
        gl.DeleteVertexArray(nothing);
    }

    /// <summary>How many kinds have a tile.</summary>
    public int Kinds { get; }

    public void Bind()
    {
        gl.ActiveTexture(TextureUnit.Texture0 + TextureUnits.GroundTiles);
        gl.BindTexture(TextureTarget.Texture2DArray, texture);
    }

    public void Dispose() => gl.DeleteTexture(texture);
}
