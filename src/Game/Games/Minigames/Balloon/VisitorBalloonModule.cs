/*
 * Carries a child's wish for a balloon from the first tears to the pop. Once its renderer is
 * there, the child can be touched and shows tears and a thought bubble. A dropped balloon or the
 * acceleration of BalloonGame leads to Receive, which undoes that, sets BalloonReceived and
 * publishes the finished job. WaitForBalloonJob, the arrows of BalloonControle and MayDrop all go
 * by that flag.
 */
using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Fennic.Agents;
using Halvorn.Fennic.Agents.Jobs;
using Halvorn.Fennic.Input.Interaction;
using Halvorn.Fennic.Park;
using Halvorn.Fennic.Rendering.Attachments;
using Halvorn.Fennic.Rendering.Effects;
using Halvorn.Fennic.Rendering.Entities;
using Halvorn.Fennic.Ui.Audio;
using Halvorn.Fennic.Ui.Pins;

namespace Halvorn.Fennic.Games.Minigames.Balloon;

/// <summary>A child that cries for a balloon, and takes the first that is offered.</summary>
public class VisitorBalloonModule(IMessageBus bus) : IGameEntityModule, IRenderListenerModule, IEntityDropHandler
{
    private const string Tears = "CryEffect", Head = "Head", Balloon = "Balloon", Hand = "Hand";

    private readonly PinConfig wish = new("balloon", PinBaseType.ThoughtBubble) { ShowInForeignPark = true, RemoveOnClick = false };

    public virtual GameEntity Owner { get; set; } = null!;
    public virtual bool BalloonReceived { get; set; }

    public virtual void OnRendererInit()
    {
        // If the renderer is set up again after the balloon was given, tears and wish must not
        // come back.
        if (BalloonReceived) return;
        // The player aims at the wish that he has seen over the child.
        MinigameTarget.MakeTouchable(Owner, above: 1.5f);
        Owner.GetModule<AttachmentModule>()!.Attach(Tears, Head);
        Owner.GetModule<PinModule>()!.ShowPin(wish);
    }

    public virtual void OnRendererDeInit() { }

    public virtual bool MayDrop(object dragged) => !BalloonReceived && dragged is BalloonProvider;

    public virtual void HandleDrop(object dragged) => Receive();

    /// <summary>
    /// Doesn't check BalloonReceived, and a second call would publish a second job. BalloonGame
    /// therefore skips served children, and MayDrop refuses them.
    /// </summary>
    public void Receive()
    {
        var child = Owner;
        var things = child.GetModule<AttachmentModule>()!;
        things.Detach(Tears, Head, disable: true);
        things.Attach(Balloon, Hand);
        child.GetModule<PinModule>()!.HidePin(wish);
        MinigameTarget.MakeUntouchable(child);
        child.GetModule<AgentModule>()!.AddBehaviourJob(new SpecialAnimationJob("sad_ts_balloon", "balloon", Rejoice, immediately: true));
        // Set before the message goes out, so that its subscribers already find the child served.
        BalloonReceived = true;
        Sounds.PlaySound("balloon_give");
        bus.Publish(new BalloonReceivedMessage(this, child.Spatial.Cell.ToWorldPos(), child));
    }

    private void Rejoice()
    {
        // The animation job calls this later, when the game may have been cleaned up and the child
        // removed.
        if (Owner is not { Disposed: false } child) return;
        var place = child.Spatial.CenterCell.CenterWorldPos();
        bus.Publish(new EffectMessage(this, new ParticleVisualEffect(place, Vector3.Zero, "BalloonDroppedEffect")));
        Sounds.PlaySound("balloon_pop");
    }
}
