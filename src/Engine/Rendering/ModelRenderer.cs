using System.Numerics;
using Halvorn.Engine.Modelling;
using Halvorn.Engine.Rendering.Drawing;
using Halvorn.Engine.Scene;

namespace Halvorn.Engine.Rendering;

/// <summary>Shows a mesh where its object is.</summary>
public sealed class ModelRenderer : Component
{
    private readonly Action touch;
    private Mesh? mesh;
    private Matrix4x4[]? bones;
    private Material material = Material.Plain;
    private Vector3 tint = Vector3.One;
    private bool throwsShadow = true;

    public ModelRenderer() => touch = Touch;

    public Mesh? Mesh
    {
        get => mesh;
        set { mesh = value; Touch(); }
    }

    /// <summary>
    /// How each bone of the mesh moves what hangs on it, from where it was at rest, in the space of the model. None while it rests.
    /// The matrices are read anew in each frame, so one array can serve all the time.
    /// </summary>
    public Matrix4x4[]? Bones
    {
        get => bones;
        set
        {
            if (bones == value) return;
            bones = value;
            Touch();
        }
    }

    public Material Material
    {
        get => material;
        set
        {
            if (material == value) return;
            if (Running) material.Wearers.Remove(this);
            material = value;
            if (Running) material.Wearers.Add(this);
            Touch();
        }
    }

    /// <summary>Its colours are multiplied by this, in linear light.</summary>
    public Vector3 Tint
    {
        get => tint;
        set { tint = value; Touch(); }
    }

    public bool ThrowsShadow
    {
        get => throwsShadow;
        set { throwsShadow = value; Touch(); }
    }

    /// <summary>Above 0 it is glass, whatever it is covered with: it has neither shade nor shadow, and at 1 it isn't seen at all.</summary>
    public float Clearness
    {
        get;
        set { field = value; Touch(); }
    }

    /// <summary>Of models with the same blending, those of a higher order are drawn later: such a mark lies on top of the others.</summary>
    public int Order
    {
        get;
        set { field = value; Touch(); }
    }

    /// <summary>The box around it in the world, as it is at rest.</summary>
    public Bounds Bounds => mesh?.Bounds.Placed(Transform.ToWorld) ?? Bounds.Empty;

    /// <summary>The box around all that is to be seen on an object and below it; none until all of it is there.</summary>
    public static Bounds? BoundsOf(SceneObject thing)
    {
        var bounds = Bounds.Empty;
        return Join(thing) && !bounds.IsEmpty ? bounds : null;

        // Who waits for a model asks in each frame, so it does without enumerators.
        bool Join(SceneObject part)
        {
            if (!part.Active) return true;
            for (var i = 0; i < part.Components.Count; i++)
            {
                if (part.Components[i] is not ModelRenderer { Destroyed: false } model) continue;
                if (model.Mesh is null) return false;
                bounds = bounds.Join(model.Bounds);
            }
            for (var i = 0; i < part.Children.Count; i++)
                if (!Join(part.Children[i])) return false;
            return true;
        }
    }

    /// <summary>How far along a ray of the world it is hit, as it is posed now; none if the ray misses it, or nothing is seen of it.</summary>
    internal float? Hit(Ray ray) =>
        Running && mesh is not null && Clearness < 1 && Matrix4x4.Invert(Transform.ToWorld, out var toLocal)
            ? mesh.Shape.Hit(new(Vector3.Transform(ray.Origin, toLocal), Vector3.TransformNormal(ray.Direction, toLocal)), bones) : null;

    /// <summary>The batch that it is drawn with, and its number in there.</summary>
    internal ModelBatch? Batch { get; set; }
    internal int Place { get; set; }
    internal bool Touched { get; set; }

    /// <summary>By how much its material changes each dye of the mesh.</summary>
    internal Vector4[] Dyes { get; private set; } = [];

    protected internal override void OnEnable()
    {
        Object.Changed += touch;
        material.Wearers.Add(this);
        Touch();
    }

    protected internal override void OnDisable()
    {
        Object.Changed -= touch;
        material.Wearers.Remove(this);
        World.System<RenderStage>().Drop(this);
    }

    /// <returns>Whether any dye is exchanged.</returns>
    internal bool Dye(Mesh mesh)
    {
        var any = false;
        for (var i = 0; i < mesh.Dyes.Count; i++) any |= material.Has(mesh.Dyes[i].Name);
        if (!any) return false;
        if (Dyes.Length != mesh.Dyes.Count) Dyes = new Vector4[mesh.Dyes.Count];
        for (var i = 0; i < Dyes.Length; i++)
        {
            var (name, colour) = mesh.Dyes[i];
            var wanted = Paint.ToLinear(material.Colour(name));
            Dyes[i] = material.Has(name) ? wanted / new Vector4(Vector3.Max(colour, new Vector3(0.004f)), 1) : Vector4.One;
        }
        return true;
    }

    internal void Touch()
    {
        if (Running) World.System<RenderStage>().Touch(this);
    }
}
