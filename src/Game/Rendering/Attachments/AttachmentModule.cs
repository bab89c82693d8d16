using Halvorn.Core.Entities;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Resources;
using Halvorn.Fennic.Rendering.Animation;

namespace Halvorn.Fennic.Rendering.Attachments;

/// <summary>Hangs things on the figure of its entity, and takes them off again.</summary>
public sealed class AttachmentModule(IGameObjectPool sceneObjectPool, AnimationRepository animationRepository)
    : IGameEntityModule, IDisposable
{
    private readonly Dictionary<string, AttachmentController> attachmentControllers = [];

    public GameEntity Owner { get; set; } = null!;

    /// <summary>The figure is there, or another one has taken its place.</summary>
    public void InitAttachmentContollers(IEnumerable<AttachmentController> points)
    {
        attachmentControllers.Clear();
        foreach (var point in points) attachmentControllers[point.AttachmentId] = point;
    }

    /// <param name="assetId">The template of the thing.</param>
    /// <param name="targetId">The point; without it, the one that the thing names.</param>
    public void Attach(string assetId, string? targetId = null)
    {
        if (sceneObjectPool.GetPrefabInstance(assetId) is not { } thing) return;
        if (string.IsNullOrEmpty(targetId)) targetId = thing.FindBelow<AttachmentTarget>()?.TargetId ?? "";
        if (!attachmentControllers.TryGetValue(targetId, out var point))
        {
            sceneObjectPool.ReturnPrefabInstanceToPool(thing);
            return;
        }
        // There is one of each on a point.
        Detach(assetId, targetId, disable: true);
        point.Attach(assetId, thing);
        if (thing.Find<AutoAnimationController>() is not { } follower) return;
        if (point.Object.FindAbove<AutoAnimationController>() is not { } leader) return;
        follower.Initialize(
            thing.FindBelow<IAnimationPlayer>()!, animationRepository.GetAnimationResourceProvider(assetId), new AnimationFilter());
        follower.StartListenForMasterAnimations(leader);
    }

    /// <param name="disable">It goes back into the pool; otherwise it stays where it hung.</param>
    /// <returns>The thing; none if it doesn't hang there.</returns>
    public SceneObject? Detach(string assetId, string targetId, bool disable)
    {
        if (!attachmentControllers.TryGetValue(targetId, out var point) || point.Detach(assetId) is not { } thing) return null;
        thing.Find<AutoAnimationController>()?.StopListenForMasterAnimations();
        if (disable) sceneObjectPool.ReturnPrefabInstanceToPool(thing);
        return thing;
    }

    /// <summary>Takes it off, wherever it hangs.</summary>
    public SceneObject? Detach(string assetId, bool disable)
    {
        foreach (var (id, point) in attachmentControllers)
            if (point.IsSceneObjectAttached(assetId)) return Detach(assetId, id, disable);
        return null;
    }

    public void DetachAll()
    {
        foreach (var (id, point) in attachmentControllers)
            foreach (var thing in point.AttachedAssetIds) Detach(thing, id, disable: true);
    }

    public SceneObject? GetAttachmentPosition(string targetId) => attachmentControllers.GetValueOrDefault(targetId)?.Object;

    public void Dispose() => DetachAll();
}
