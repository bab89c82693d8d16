/*
 * Checks an object against an enclosure and carries out its move there. EnclosureAcceptsEntity
 * turns each misfit that the rules find into a reason for the player, while HasActualSpaceFor asks
 * about room alone. Both hand the rules the same picture, in which objects are plain Furniture and
 * the moved one is left out. GetUserConfirmation may put a question in between, and
 * PlacementCommit then records the new enclosure and disturbs its animals.
 */
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Breeding;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Input.Placing;
using Halvorn.Fennic.Motion.Bodies;
using Halvorn.Fennic.Motion.Simulation;
using Halvorn.Fennic.Rules.Enclosures.Objects;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Enclosures.Objects;

/// <summary>Says which enclosures take a trough, a toy, a bath or a shelter, and makes room for it among the animals.</summary>
public class EnclosureObjectPlacableModule(GameEntity entity, IMessageBus messageBus)
    : ContainedEntityPlacableModule(entity, messageBus, adjustZoomToBounds: true)
{
    private const float PushForce = 20000, PushRange = 2, PushSeconds = 2;

    /// <summary>A pair is breeding in its enclosure, or about to.</summary>
    public bool IsBreeding => Thing.Container?.DataProvider.Data.Id is { } home
        && IBreedingManager.Current?.BreedingSlots.Any(slot => slot.Pair?.EnclosureId == home) == true;

    protected override EnclosureType RequiredEnclosureType => Thing.Template.AllowedEnclosureType;

    private EnclosureObjectDataProvider Thing => Entity.GetModule<EnclosureObjectDataProvider>()!;

    /// <summary>
    /// The contained entities passed in are not used. The neighbours come from the container of the
    /// enclosure, as in EnclosureAcceptsEntity, so that both checks count the same objects.
    /// </summary>
    public override bool HasActualSpaceFor(GameEntity enclosure, IEnumerable<GameEntity> contained)
    {
        var target = enclosure.GetModule<EnclosureContainerModule>()!;
        return AsFurniture(Thing).HasRoomAmong(OthersIn(target), target.DataProvider.Data.EnclosureObjectSpace);
    }

    /// <summary>What is in it gets lost on the way to another enclosure, so the player is asked.</summary>
    public override void GetUserConfirmation(PlacementConfirmed confirmed)
    {
        // False for an object that was in no enclosure yet, and for one that only shifts within
        // its own. A shelter has no charge module from the factory, and so moves without the
        // question.
        var movesOver = Thing.EnclosureEntity is { } from && from != GetValidContainer();
        if (!movesOver || !Entity.HasModule<IEnclosureObjectChargeModule>()) base.GetUserConfirmation(confirmed);
        else
            Bus.Show(new ShowTextMessage(
                this, Loca.Get("move_enclosure_object_content"), Loca.Get("move_enclosure_object_title"), Icons.ATTENTION,
                [new(Loca.Get("alert_button_yes"), _ => base.GetUserConfirmation(confirmed))]));
    }

    public override void PlacementCommit()
    {
        base.PlacementCommit();
        // There has to be a valid container by now; the commit does not check for it again.
        var target = GetValidContainer()!.GetModule<EnclosureContainerModule>()!;
        Thing.Data.EnclosureInstanceId = target.DataProvider.Id;
        StartleAnimals(target);

        // The wave spreads from the middle of the cells that the object covers.
        Entity.Spatial.OccupiedCells.CalcBarycenter(out var x, out var y);
        target.Owner.GetModule<EnclosureStageModule>()!.Stage
            .AddInfluence(new RadialShockWave(new StaticPosition(new(x, y)), PushForce, PushRange, PushSeconds));
    }

    protected override bool EnclosureAcceptsEntity(EnclosureContainerModule target)
    {
        // Reasons may already hold entries from other checks, so only the growth counts. With 2 at
        // the start, a wrong type and a lack of place make it 4 and the answer is no; if it stays
        // at 2, the enclosure accepts.
        var (before, enclosure) = (Reasons.Count, target.DataProvider);
        var misfit = AsFurniture(Thing).MisfitIn(new Home(enclosure), OthersIn(target), enclosure.Data.EnclosureObjectSpace);
        // A breeding pair's shelter may still be shifted inside its own enclosure, because only
        // another target adds this reason.
        if (target.Owner != Thing.EnclosureEntity && Thing.IsNeededForBreeding) Reasons.Add(NotPlacableReason.NeededForBreeding);
        if (misfit.HasFlag(ObjectMisfit.WrongType)) Reasons.Add(NotPlacableReason.GetNoEnclosureReason(RequiredEnclosureType));
        if (misfit.HasFlag(ObjectMisfit.AlreadyPlaced)) Reasons.Add(NotPlacableReason.AlreadyPlaced);
        if (misfit.HasFlag(ObjectMisfit.WrongPlayground)) Reasons.Add(NotPlacableReason.WrongPlayground);
        if (misfit.HasFlag(ObjectMisfit.NoSuitableAnimal)) Reasons.Add(NotPlacableReason.NoSuitableAnimal);
        if (misfit.HasFlag(ObjectMisfit.NotEnoughPlace)) Reasons.Add(NotPlacableReason.NotEnoughPlace);
        return Reasons.Count == before;
    }

    /// <summary>
    /// Without the filter, an object shifted within its enclosure would meet itself among its
    /// neighbours.
    /// </summary>
    private List<Furniture> OthersIn(EnclosureContainerModule target) =>
        [.. target.GetContainedModules<EnclosureObjectDataProvider>().Where(other => other.Owner != Entity).Select(AsFurniture)];

    /// <summary>
    /// The rules know the type as a lower-case word: Toy becomes "toy". Renaming a member of
    /// EnclosureObjectType therefore changes what they receive.
    /// </summary>
    private static Furniture AsFurniture(EnclosureObjectDataProvider thing) =>
        new(thing.TemplateName, $"{thing.Template.Type}".ToLowerInvariant(), thing.EnclosureTypeKey, thing.Template.NeededSpace);
}
