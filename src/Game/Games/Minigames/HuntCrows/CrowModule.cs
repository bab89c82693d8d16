using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Tiles;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Tweening;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Input.Interaction;
using Halvorn.Fennic.Motion.Stages;
using Halvorn.Fennic.Park;
using Halvorn.Fennic.Rendering;
using Halvorn.Fennic.Rendering.Effects;
using Halvorn.Fennic.Ui.Audio;

namespace Halvorn.Fennic.Games.Minigames.HuntCrows;

/// <summary>A crow that has settled in an enclosure. It loses feathers at each tap, and after the third it has had enough.</summary>
public class CrowModule(IMessageBus bus, IStageManager stageManager, ISoundManager soundManager) : IGameEntityModule, IEntityClickedModule
{
    /// <summary>So far it likes to keep away from animals, fences and whatever stands there.</summary>
    private const float Shyness = 2;

    private const float Fright = 1.2f, FrightTime = 0.1f, CalmTime = 0.2f;

    private int neededClicks = 3;

    public virtual GameEntity Owner { get; set; } = null!;

    private SceneObject? Figure => Owner.Renderer is MeshRenderModule { TemplateInstance: var figure } && figure.Exists() ? figure : null;

    public virtual bool EntityClicked(bool ownPark)
    {
        neededClicks--;
        Figure?.CancelTweens();
        if (neededClicks > 0) TakeFright();
        else FlyAway();
        return true;
    }

    /// <summary>Chases it away at once.</summary>
    public void Accelerate()
    {
        if (neededClicks <= 0) return;
        neededClicks = 1;
        EntityClicked(ownPark: false);
    }

    /// <summary>Settles somewhere in an enclosure where nobody is within a distance.</summary>
    /// <returns>False if there is no such place.</returns>
    public bool MoveToFreeSpace(GameEntity enclosure, float distance = Shyness)
    {
        var stage = stageManager.GetStageByEntity(enclosure);
        foreach (var cell in enclosure.GetModule<BorderModule>()!.InnerCells.OrderBy(static _ => Dice.Shared.Next()))
        {
            if (!IsFree(cell)) continue;
            Owner.Spatial.MoveTo(cell);
            return true;
        }
        return false;

        bool IsFree(Cell cell) =>
            enclosure.EntityManager!.GetEntitiesAt(cell).All(thing => thing == enclosure)
            && CrowdixBridge.MiddleOf(cell) is var middle
            && !stage.Scene.AnyBodyAt(middle, distance) && !stage.Scene.AnyBarricadeAt(middle, distance);
    }

    /// <summary>Settles in one of these enclosures, as undisturbed as it can be.</summary>
    /// <returns>Where it is now. In the last resort it sits among the others.</returns>
    public GameEntity Settle(IReadOnlyList<GameEntity> enclosures)
    {
        foreach (var distance in new[] { Shyness, Shyness / 2, 0 })
            if (enclosures.FirstOrDefault(enclosure => MoveToFreeSpace(enclosure, distance)) is { } home) return home;
        Owner.Spatial.MoveTo(enclosures[0].GetModule<BorderModule>()!.InnerCells.First());
        return enclosures[0];
    }

    private void TakeFright()
    {
        if (Figure is { } figure)
            new Sequence(figure.World.System<Tweens>())
                .Append(figure.TweenScale(new Vector3(Fright), FrightTime).Ease(Easing.OutElastic))
                .Append(figure.TweenScale(Vector3.One, CalmTime).Ease(Easing.OutBounce));
        ShowEffect("CrowFeathers");
        soundManager.PlaySound(neededClicks == 2 ? Sounds.MINIGAME_CROW_01 : Sounds.MINIGAME_CROW_02);
    }

    private void FlyAway()
    {
        var crow = Owner;
        ShowEffect("CleanDust");
        ShowEffect("CrowFlight");
        bus.Publish(new CrowHuntedMessage(this, crow.Spatial.Cell.ToWorldPos(), crow));
        soundManager.PlaySound(Sounds.MINIGAME_CROW_03);
        crow.GetModule<StagePathBlockerModule>()?.EnclosureEntity?.GetModule<EnclosureContainerModule>()?.UnregisterContainedEntity(crow);
        MinigameTarget.TakeAway(crow, bus);
    }

    private void ShowEffect(string name) =>
        bus.Publish(new EffectMessage(this, new ParticleVisualEffect(Owner.Spatial.CenterCell.CenterWorldPos(), Vector3.Zero, name)));
}
