using System.Numerics;
using Halvorn.Engine.Modelling;

namespace Halvorn.Engine.Rendering.Drawing;

/// <summary>All places of one mesh that can be drawn with one call.</summary>
internal sealed class ModelBatch(ModelBatch.Kind kind)
{
    private int capacity;

    /// <summary>What a thing must share with others to be drawn with them.</summary>
    /// <param name="Drifting">Its material, if that moves the picture.</param>
    public readonly record struct Kind(
        Mesh Mesh, Traits Traits, Texture? Picture, bool Outlined, bool ThrowsShadow, Material? Drifting = null, int Order = 0)
    {
        /// <summary>A thing as it is, without a material of its own.</summary>
        public static Kind Of(Mesh mesh) => new(mesh, mesh.Sway > 0 ? Traits.Swaying : Traits.None, null, false, !mesh.Airy);

        /// <summary>What needs the same shader is drawn together, since to change it is dear.</summary>
        public bool IsAfter(Kind other) =>
            (Order, Traits, Mesh.Markings.Pattern).CompareTo((other.Order, other.Traits, other.Mesh.Markings.Pattern)) > 0;
    }

    public Kind Shared => kind;
    public int Count { get; private set; }

    // What choosing looks at lies close together, apart from what only the chosen ones need.
    public Vector4[] Spheres { get; private set; } = [];
    public int[] Layers { get; private set; } = [];
    public ModelInstance[] Instances { get; private set; } = [];
    public ContactShadow[] Feet { get; private set; } = [];
    public ModelRenderer[] Owners { get; private set; } = [];

    public void Add(ModelRenderer owner)
    {
        if (Count == capacity) Grow();
        (owner.Batch, owner.Place) = (this, Count);
        Owners[Count++] = owner;
    }

    /// <summary>Adds a place that belongs to no object and never changes.</summary>
    public void Add(Matrix4x4 place, int layers)
    {
        if (Count == capacity) Grow();
        Set(Count++, place, layers, Material.Plain.Look, Vector4.One);
    }

    public void Remove(ModelRenderer owner)
    {
        var (gap, last) = (owner.Place, --Count);
        (Spheres[gap], Layers[gap], Instances[gap], Feet[gap], Owners[gap]) =
            (Spheres[last], Layers[last], Instances[last], Feet[last], Owners[last]);
        Owners[gap].Place = gap;
        Owners[last] = null!;
        owner.Batch = null;
    }

    /// <summary>Takes over where the thing stands and how it looks now.</summary>
    public void Refresh(ModelRenderer owner) =>
        Set(owner.Place, owner.Transform.ToWorld, 1 << owner.Object.Layer, owner.Material.Look, new(owner.Tint, 1 - owner.Clearness));

    private void Set(int at, Matrix4x4 place, int layers, Look look, Vector4 tint)
    {
        var size = MathF.Sqrt(Math.Max(
            Math.Max(Length(place.M11, place.M12, place.M13), Length(place.M21, place.M22, place.M23)),
            Length(place.M31, place.M32, place.M33)));
        var bounds = kind.Mesh.Bounds;
        // A pose may reach beyond the mesh at rest.
        var reach = bounds.Size.Length() / 2 * size * ((kind.Traits & Traits.Posed) != 0 ? 1.4f : 1);
        Spheres[at] = new Vector4(Vector3.Transform(bounds.Middle, place), reach);
        Feet[at] = new ContactShadow(kind.Mesh, place);
        Layers[at] = layers;
        Instances[at] = new ModelInstance(
            new(place.M11, place.M21, place.M31, place.M41), new(place.M12, place.M22, place.M32, place.M42),
            new(place.M13, place.M23, place.M33, place.M43), look.Tint * tint, look.Cover, look.Wear,
            new(0, -1, (place.M41 * 0.37f + place.M43 * 0.61f) % 1, look.Built), look.Outline);

        static float Length(float x, float y, float z) => x * x + y * y + z * z;
    }

    private void Grow()
    {
        capacity = Math.Max(capacity * 2, 4);
        (Spheres, Layers, Instances, Feet, Owners) =
            (Longer(Spheres), Longer(Layers), Longer(Instances), Longer(Feet), Longer(Owners));

        T[] Longer<T>(T[] array)
        {
            Array.Resize(ref array, capacity);
            return array;
        }
    }
}
