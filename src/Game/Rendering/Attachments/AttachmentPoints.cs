using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Resources;
using Halvorn.Fennic.Rendering.Animation;

namespace Halvorn.Fennic.Rendering.Attachments;

/// <summary>The points of one figure, and the things out of the pool that hang there.</summary>
internal sealed class AttachmentPoints(IGameObjectPool pool)
{
    private readonly Dictionary<string, AttachmentController> points = [];

    public void Init(IEnumerable<AttachmentController> found)
    {
        points.Clear();
        foreach (var point in found) points[point.AttachmentId] = point;
    }

    public SceneObject? Find(string targetId) => points.GetValueOrDefault(targetId)?.Object;

    /// <returns>None if there is no such thing or point.</returns>
    public (AttachmentController Point, SceneObject Thing)? Attach(string assetId, string? targetId)
    {
        if (pool.GetPrefabInstance(assetId) is not { } thing) return null;
        var target = thing.FindBelow<AttachmentTarget>(hidden: true);
        if (string.IsNullOrEmpty(targetId)) targetId = target?.TargetId ?? "";
        if (!points.TryGetValue(targetId, out var point))
        {
            pool.ReturnPrefabInstanceToPool(thing);
            return null;
        }
        // There is one of each on a point.
        var name = target?.TargetParent?.Name ?? assetId;
        Detach(name, targetId, disable: true);
        point.Attach(name, thing);
        // The whole thing moves, so that the pool gets it back whole.
        if (target?.TargetParent is { } grip) thing.Transform.Position += point.Transform.Position - grip.Transform.Position;
        return (point, thing);
    }

    public SceneObject? Detach(string assetId, string targetId, bool disable)
    {
        if (!points.TryGetValue(targetId, out var point) || point.Detach(assetId) is not { } thing) return null;
        thing.Find<AutoAnimationController>()?.StopListenForMasterAnimations();
        if (disable) pool.ReturnPrefabInstanceToPool(thing);
        return thing;
    }

    public SceneObject? Detach(string assetId, bool disable)
    {
        foreach (var (id, point) in points)
            if (point.IsSceneObjectAttached(assetId)) return Detach(assetId, id, disable);
        return null;
    }

    public void DetachAll()
    {
        foreach (var (id, point) in points)
            foreach (var thing in point.AttachedAssetIds) Detach(thing, id, disable: true);
    }
}
