using System.Numerics;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Halvorn.Engine.Rendering.Drawing;

/// <summary>All places and all bones that are drawn in one frame, on their way to the graphics card in one piece each.</summary>
internal sealed class FramePlaces : IDisposable
{
    private readonly GL gl;
    private readonly uint placeBuffer, boneBuffer, boneTexture;
    private readonly List<Vector4> bones = [];
    private readonly List<ModelInstance> places = [];
    private readonly Dictionary<ModelRenderer, int> bonesOf = [];

    public FramePlaces(GL gl)
    {
        this.gl = gl;
        (placeBuffer, boneBuffer, boneTexture) = (gl.GenBuffer(), gl.GenBuffer(), gl.GenTexture());
    }

    public void Clear()
    {
        bones.Clear();
        places.Clear();
        bonesOf.Clear();
    }

    /// <summary>Adds some places of a batch and tells where they begin.</summary>
    public int Add(ModelBatch batch, List<int> chosen)
    {
        var first = places.Count;
        CollectionsMarshal.SetCount(places, first + chosen.Count);
        var added = CollectionsMarshal.AsSpan(places)[first..];
        for (var i = 0; i < added.Length; i++)
        {
            var place = batch.Instances[chosen[i]];
            added[i] = (batch.Shared.Traits & Traits.Posed) != 0 ? place with { More = place.More with { X = BonesOf(batch.Owners[chosen[i]]) } } : place;
        }
        return first;
    }

    public void Upload()
    {
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, placeBuffer);
        gl.BufferData<ModelInstance>(BufferTargetARB.ArrayBuffer, CollectionsMarshal.AsSpan(places), BufferUsageARB.StreamDraw);
        if (bones.Count == 0) return;
        gl.BindBuffer(BufferTargetARB.TextureBuffer, boneBuffer);
        gl.BufferData<Vector4>(BufferTargetARB.TextureBuffer, CollectionsMarshal.AsSpan(bones), BufferUsageARB.StreamDraw);
        gl.ActiveTexture(TextureUnit.Texture0 + TextureUnits.Bones);
        gl.BindTexture(TextureTarget.TextureBuffer, boneTexture);
        gl.TexBuffer(TextureTarget.TextureBuffer, SizedInternalFormat.Rgba32f, boneBuffer);
    }

    public void Bind() => gl.BindBuffer(BufferTargetARB.ArrayBuffer, placeBuffer);

    public void Dispose()
    {
        gl.DeleteBuffer(placeBuffer);
        gl.DeleteBuffer(boneBuffer);
        gl.DeleteTexture(boneTexture);
    }

    /// <summary>Where the bones of a model begin; the rows of three columns that move something for each.</summary>
    private int BonesOf(ModelRenderer model)
    {
        if (bonesOf.TryGetValue(model, out var known)) return known;
        var (first, pose) = (bones.Count, model.Bones);
        CollectionsMarshal.SetCount(bones, first + pose!.Length * 3);
        var rows = CollectionsMarshal.AsSpan(bones)[first..];
        for (var i = 0; i < pose.Length; i++)
        {
            ref readonly var bone = ref pose[i];
            rows[i * 3] = new(bone.M11, bone.M21, bone.M31, bone.M41);
            rows[i * 3 + 1] = new(bone.M12, bone.M22, bone.M32, bone.M42);
            rows[i * 3 + 2] = new(bone.M13, bone.M23, bone.M33, bone.M43);
        }
        return bonesOf[model] = first;
    }
}
