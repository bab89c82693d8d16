using System.Collections;
using System.Numerics;
using Halvorn.Engine.Modelling;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;

namespace Halvorn.Fennic.Rendering.Scenes;

/// <summary>
/// Draws lines, arrows and shapes into the park without objects of one's own: for one frame, or into a named buffer that shows them until
/// it is cleared. There is one in a world: <c>World.System&lt;GraphicsVisualizer&gt;()</c>.
/// </summary>
public sealed class GraphicsVisualizer
{
    /// <summary>The order of a buffer that is drawn after all else.</summary>
    public const int Last = int.MaxValue;

    private const string ThisFrame = "this frame";

    private readonly World world = World.Current;
    private readonly Dictionary<string, CommandBufferData> buffers = [];

    public GraphicsVisualizer()
    {
        AddNewCommandBuffer(ThisFrame, renderOrder: 0);
        world.Routines.Start(Forget());
    }

    /// <summary>One wide and one long, flat on the ground, from the origin along z.</summary>
    public static Mesh LineMesh { get; } = Flat("line", new(-0.5f, 0), new(0.5f, 1));

    /// <summary>Of radius one.</summary>
    public static Mesh SphereMesh { get; } = GenerateSphereMesh(24, 16);

    public static Mesh PlaneMesh { get; } = GeneratePlaneMesh(0.5f, 0.5f, Vector2.Zero);

    /// <returns>Of length one; zero if both are the same place.</returns>
    public static Vector3 GetDirection(Vector3 destination, Vector3 origin) =>
        Vector3.Distance(destination, origin) < 1e-5f ? Vector3.Zero : Vector3.Normalize(destination - origin);

    public static Mesh GeneratePlaneMesh(float halfWidth, float halfHeight, Vector2 pivot) =>
        Flat("plane", pivot - new Vector2(halfWidth, halfHeight), pivot + new Vector2(halfWidth, halfHeight));

    /// <param name="longitudes">Segments around it.</param>
    /// <param name="latitudes">Rings between the poles.</param>
    public static Mesh GenerateSphereMesh(int longitudes, int latitudes)
    {
        List<Vertex> vertices = [At(Vector3.UnitY)];
        List<int> triangles = [];
        for (var ring = 1; ring <= latitudes; ring++)
        for (var side = 0; side <= longitudes; side++)
        {
            var (out1, up) = MathF.SinCos(MathF.PI * ring / (latitudes + 1));
            var (z, x) = MathF.SinCos(MathF.Tau * side / longitudes);
            vertices.Add(At(new Vector3(x * out1, up, z * out1)));
        }
        vertices.Add(At(-Vector3.UnitY));
        for (var side = 0; side < longitudes; side++)
        {
            triangles.AddRange([side + 2, side + 1, 0]);
            for (var ring = 0; ring < latitudes - 1; ring++)
            {
                var here = 1 + ring * (longitudes + 1) + side;
                var below = here + longitudes + 1;
                triangles.AddRange([here, here + 1, below + 1, here, below + 1, below]);
            }
            triangles.AddRange([vertices.Count - 1, vertices.Count - side - 3, vertices.Count - side - 2]);
        }
        return new Mesh("sphere", vertices.ToArray(), [.. triangles]);

        static Vertex At(Vector3 point) => new(point, point, Vector3.One);
    }

    /// <param name="buffer">Where it stays; without one it is seen for one frame.</param>
    public void DrawMesh(Mesh mesh, Material material, Vector3 position, Quaternion rotation, Vector3 scale, string? buffer = null)
    {
        if (buffers.TryGetValue(buffer ?? ThisFrame, out var into)) into.Add(mesh, material, position, rotation, scale, into.RenderOrder);
    }

    public void DrawMeshes(
        Mesh mesh, IReadOnlyList<Vector3> positions, IReadOnlyList<Quaternion> rotations, IReadOnlyList<Vector3> scales, Material material,
        string? buffer = null)
    {
        if (positions.Count != rotations.Count || positions.Count != scales.Count)
            throw new ArgumentException("The lengths of the positions, rotations and scales do not match!");
        for (var i = 0; i < positions.Count; i++) DrawMesh(mesh, material, positions[i], rotations[i], scales[i], buffer);
    }

    public void DrawMeshes(Mesh mesh, IEnumerable<Matrix4x4> transforms, Material material, string? buffer = null)
    {
        foreach (var transform in transforms)
            if (Matrix4x4.Decompose(transform, out var scale, out var rotation, out var position))
                DrawMesh(mesh, material, position, rotation, scale, buffer);
    }

    public void DrawSphere(Material material, Vector3 middle, float radius, string? buffer = null) =>
        DrawMesh(SphereMesh, material, middle, Quaternion.Identity, new Vector3(radius), buffer);

    public void DrawPlane(Material material, Vector3 middle, Quaternion rotation, Vector2 size, string? buffer = null) =>
        DrawMesh(PlaneMesh, material, middle, rotation, new Vector3(size.X, 1, size.Y), buffer);

    public void DrawLine(Vector3 start, Vector3 end, Material material, float thickness, string? buffer = null)
    {
        var length = Vector3.Distance(start, end);
        if (length > 0) DrawMesh(LineMesh, material, start, Along(end - start), new Vector3(thickness, 1, length), buffer);
    }

    public void DrawLines(
        IReadOnlyList<Vector3> starts, IReadOnlyList<Vector3> ends, Material material, float thickness, string? buffer = null)
    {
        if (starts.Count != ends.Count) throw new ArgumentException("The lengths of the starts and ends do not match!");
        for (var i = 0; i < starts.Count; i++) DrawLine(starts[i], ends[i], material, thickness, buffer);
    }

    public void DrawLines(IEnumerable<Matrix4x4> transforms, Material material, string? buffer = null) =>
        DrawMeshes(LineMesh, transforms, material, buffer);

    public void DrawRay(Vector3 start, Vector3 direction, Material material, float thickness, string? buffer = null) =>
        DrawLine(start, start + direction, material, thickness, buffer);

    /// <summary>The head of an arrow whose tip lies at the end of a ray. The shaft is a line of its own.</summary>
    /// <param name="horizontalOnly">Two strokes in place of four.</param>
    /// <param name="angle">Between a stroke and the shaft, in degrees.</param>
    public void DrawArrow(
        Material material, bool horizontalOnly, Vector3 position, Vector3 direction, float headLength, float angle, float thickness,
        string? buffer = null)
    {
        var along = Along(direction);
        foreach (var axis in horizontalOnly ? [Vector3.UnitY] : new[] { Vector3.UnitY, Vector3.UnitX })
            foreach (var turn in (ReadOnlySpan<float>)[angle, -angle])
            {
                var stroke = Vector3.Transform(-Vector3.UnitZ, along * Quaternion.CreateFromAxisAngle(axis, turn * MathF.PI / 180));
                DrawRay(position + direction, stroke * headLength, material, thickness, buffer);
            }
    }

    /// <param name="renderOrder">As <see cref="ModelRenderer.Order"/>; the things of the park have 0.</param>
    /// <returns>False if there is one of this name already.</returns>
    public bool AddNewCommandBuffer(string name, int renderOrder = Last)
    {
        if (buffers.ContainsKey(name)) return false;
        buffers.Add(name, new(world.Create(name)) { RenderOrder = renderOrder });
        return true;
    }

    public bool RemoveCommandBuffer(string name)
    {
        if (!buffers.Remove(name, out var buffer)) return false;
        buffer.Holder.Destroy();
        return true;
    }

    /// <summary>A name that is taken stays with the buffer that has it.</summary>
    public void SetCommandBufferName(string oldName, string newName)
    {
        if (buffers.ContainsKey(newName) || !buffers.Remove(oldName, out var buffer)) return;
        (buffers[newName], buffer.Holder.Name) = (buffer, newName);
    }

    /// <summary>It holds for what is in the buffer and for what comes into it.</summary>
    public void SetCommandBufferRenderOrder(string name, int order)
    {
        if (!buffers.TryGetValue(name, out var buffer)) return;
        buffer.RenderOrder = order;
        foreach (var drawn in buffer.Holder.FindAllBelow<ModelRenderer>(hidden: true)) drawn.Order = order;
    }

    /// <summary>Shows what is in it for this frame, even if it is disabled.</summary>
    public void ExecuteCommandBuffer(string name)
    {
        if (!buffers.TryGetValue(name, out var buffer) || buffer.Holder.ActiveSelf) return;
        foreach (var drawn in buffer.Holder.FindAllBelow<ModelRenderer>(hidden: true))
        {
            var place = drawn.Transform;
            buffers[ThisFrame].Add(drawn.Mesh!, drawn.Material, place.LocalPosition, place.LocalRotation, place.LocalScale, drawn.Order);
        }
    }

    public void ClearCommandBuffer(string name)
    {
        if (!buffers.TryGetValue(name, out var buffer)) return;
        foreach (var drawn in buffer.Holder.Children) drawn.Destroy();
    }

    /// <summary>What is in it is seen again.</summary>
    public bool EnableCommandBuffer(string name) => Switch(name, true);

    /// <summary>What is in it stays there, out of sight.</summary>
    public bool DisableCommandBuffer(string name) => Switch(name, false);

    private bool Switch(string name, bool on)
    {
        if (!buffers.TryGetValue(name, out var buffer)) return false;
        buffer.Holder.ActiveSelf = on;
        return true;
    }

    private IEnumerator Forget()
    {
        while (true)
        {
            yield return Wait.EndOfFrame;
            ClearCommandBuffer(ThisFrame);
        }
    }

    private static Quaternion Along(Vector3 direction)
    {
        var turn = MathF.Atan2(direction.X, direction.Z);
        return Quaternion.CreateFromYawPitchRoll(turn, -MathF.Atan2(direction.Y, new Vector2(direction.X, direction.Z).Length()), 0);
    }

    private static Mesh Flat(string name, Vector2 low, Vector2 high) => new(
        name,
        [At(low.X, low.Y), At(low.X, high.Y), At(high.X, high.Y), At(high.X, low.Y)],
        [0, 1, 2, 0, 2, 3]);

    private static Vertex At(float x, float z) => new(new Vector3(x, 0, z), Vector3.UnitY, Vector3.One);

    /// <summary>What is drawn into a buffer hangs on one object.</summary>
    private sealed class CommandBufferData(SceneObject holder)
    {
        public SceneObject Holder => holder;
        public int RenderOrder { get; set; }

        public void Add(Mesh mesh, Material material, Vector3 position, Quaternion rotation, Vector3 scale, int order)
        {
            var drawn = holder.Create(mesh.Name);
            (drawn.Transform.LocalPosition, drawn.Transform.LocalRotation, drawn.Transform.LocalScale) = (position, rotation, scale);
            drawn.Add(new ModelRenderer { Mesh = mesh, Material = material, ThrowsShadow = false, Order = order });
        }
    }
}
