using System.Numerics;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Halvorn.Engine.Rendering.Drawing;

/// <summary>All places that are drawn in one frame, with their bones and dyes, on their way to the graphics card in one piece each.</summary>
internal sealed class FramePlaces : IDisposable
{
    /// <summary>Vectors. Not a power of two, which is a special case to some drivers.</summary>
    private const int LeastExtras = 3 << 14;

    private readonly GL gl;
    private readonly uint placeBuffer, extraBuffer, extraTexture;
    private readonly List<Vector4> extras = [];
    private readonly List<ModelInstance> places = [];
    private readonly Dictionary<ModelRenderer, int> bonesOf = [];
    private int room = LeastExtras;

    public FramePlaces(GL gl)
    {
        this.gl = gl;
        (placeBuffer, extraBuffer, extraTexture) = (gl.GenBuffer(), gl.GenBuffer(), gl.GenTexture());
        CanBeginAnywhere = gl.IsExtensionPresent("GL_ARB_base_instance");
    }

    /// <summary>Whether the driver can be told with each draw at which place it begins.</summary>
    public bool CanBeginAnywhere { get; }

    public void Clear()
    {
        extras.Clear();
        places.Clear();
        bonesOf.Clear();
    }

    /// <summary>Adds some places of a batch and tells where they begin.</summary>
    public int Add(ModelBatch batch, List<int> chosen)
    {
        var (first, traits) = (places.Count, batch.Shared.Traits);
        CollectionsMarshal.SetCount(places, first + chosen.Count);
        var added = CollectionsMarshal.AsSpan(places)[first..];
        for (var i = 0; i < added.Length; i++)
        {
            var (place, owner) = (batch.Instances[chosen[i]], batch.Owners[chosen[i]]);
            if ((traits & Traits.Posed) != 0) place = place with { More = place.More with { X = BonesOf(owner) } };
            if ((traits & Traits.Dyed) != 0) place = place with { More = place.More with { Y = DyesOf(owner) } };
            added[i] = place;
        }
        return first;
    }

    public unsafe void Upload()
    {
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, placeBuffer);
        gl.BufferData<ModelInstance>(BufferTargetARB.ArrayBuffer, CollectionsMarshal.AsSpan(places), BufferUsageARB.StreamDraw);
        if (extras.Count == 0) return;
        gl.BindBuffer(BufferTargetARB.TextureBuffer, extraBuffer);
        // Some drivers translate the shaders anew when a texture that they read has another size.
        while (room < extras.Count) room *= 2;
        gl.BufferData(BufferTargetARB.TextureBuffer, (nuint)(room * sizeof(Vector4)), null, BufferUsageARB.StreamDraw);
        gl.BufferSubData<Vector4>(BufferTargetARB.TextureBuffer, 0, CollectionsMarshal.AsSpan(extras));
        gl.ActiveTexture(TextureUnit.Texture0 + TextureUnits.Extras);
        gl.BindTexture(TextureTarget.TextureBuffer, extraTexture);
        gl.TexBuffer(TextureTarget.TextureBuffer, SizedInternalFormat.Rgba32f, extraBuffer);
    }

    public void Bind() => gl.BindBuffer(BufferTargetARB.ArrayBuffer, placeBuffer);

    public void Dispose()
    {
        gl.DeleteBuffer(placeBuffer);
        gl.DeleteBuffer(extraBuffer);
        gl.DeleteTexture(extraTexture);
    }

    /// <summary>Where the bones of a model begin; the rows of three columns that move something for each.</summary>
    private int BonesOf(ModelRenderer model)
    {
        if (bonesOf.TryGetValue(model, out var known)) return known;
        var (first, pose) = (extras.Count, model.Bones);
        CollectionsMarshal.SetCount(extras, first + pose!.Length * 3);
        var rows = CollectionsMarshal.AsSpan(extras)[first..];
        for (var i = 0; i < pose.Length; i++)
        {
            ref readonly var bone = ref pose[i];
            rows[i * 3] = new(bone.M11, bone.M21, bone.M31, bone.M41);
            rows[i * 3 + 1] = new(bone.M12, bone.M22, bone.M32, bone.M42);
            rows[i * 3 + 2] = new(bone.M13, bone.M23, bone.M33, bone.M43);
        }
        return bonesOf[model] = first;
    }

    private int DyesOf(ModelRenderer model)
    {
        var first = extras.Count;
        extras.AddRange(model.Dyes.AsSpan());
        return first;
    }
}
