using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Resources;
using Halvorn.Fennic.Rendering.Animation;

namespace Halvorn.Fennic.Rendering.Attachments;

/// <summary>Hangs things on the figure of its entity, and takes them off again.</summary>
public sealed class AttachmentModule(IGameObjectPool sceneObjectPool, IMessageBus messageBus) : IGameEntityModule, IDisposable
{
    private readonly AttachmentPoints points = new(sceneObjectPool);
    private AnimationRepository? animations;

    public GameEntity Owner { get; set; } = null!;

    /// <summary>The figure is there, or another one has taken its place.</summary>
    public void InitAttachmentContollers(IEnumerable<AttachmentController> controllers) => points.Init(controllers);

    /// <summary>With it, things that have animations of their own play along with the figure.</summary>
    public void SetAnimationRepository(AnimationRepository repository) => animations = repository;

    /// <param name="assetId">The template of the thing.</param>
    /// <param name="targetId">The point; without it, the one that the thing names.</param>
    public void Attach(string assetId, string? targetId = null)
    {
        if (points.Attach(assetId, targetId) is not var (point, thing)) return;
        if (animations is not null && thing.Find<AutoAnimationController>() is { } follower
            && point.Object.FindAbove<AutoAnimationController>() is { } leader)
        {
            follower.Initialize(
                thing.FindBelow<IAnimationPlayer>()!, animations.GetAnimationResourceProvider(assetId), new AnimationFilter());
            follower.StartListenForMasterAnimations(leader);
        }
        messageBus.Publish(new AttachMessage(this, point, thing));
    }

    /// <param name="disable">It goes back into the pool; otherwise it stays where it hung.</param>
    /// <returns>The thing; none if it doesn't hang there.</returns>
    public SceneObject? Detach(string assetId, string targetId, bool disable) => points.Detach(assetId, targetId, disable);

    /// <summary>Takes it off, wherever it hangs.</summary>
    public SceneObject? Detach(string assetId, bool disable) => points.Detach(assetId, disable);

    public void DetachAll() => points.DetachAll();

    public SceneObject? GetAttachmentPosition(string targetId) => points.Find(targetId);

    public void Dispose() => DetachAll();
}
