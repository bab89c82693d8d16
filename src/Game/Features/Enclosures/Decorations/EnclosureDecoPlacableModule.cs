/*
 * Decides whether an enclosure accepts a decoration, by type and by free room, and records the new
 * home once a placement is committed. The commit only writes the id; the container's contents
 * change when UpdateEnclosureDecoCommand looks the enclosure up by that id and lets it take the
 * decoration over.
 */
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Fennic.Input.Placing;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Rules.Enclosures;

namespace Halvorn.Fennic.Features.Enclosures.Decorations;

/// <summary>A decoration goes into an enclosure of its type that has room for it.</summary>
public class EnclosureDecoPlacableModule(EnclosureDecoDataProvider deco, IMessageBus messageBus)
    : ContainedEntityPlacableModule(deco.Owner, messageBus, adjustZoomToBounds: true)
{
    protected override EnclosureType RequiredEnclosureType => deco.Template.AllowedEnclosureType;

    /// <summary>Within its own enclosure it takes no more room than it has.</summary>
    public override bool HasActualSpaceFor(GameEntity enclosure, IEnumerable<GameEntity> contained) =>
        enclosure.GetModule<EnclosureDataProvider>()!.DecoRoom.Takes(deco.EnclosureEntity == enclosure ? 0 : deco.Template.NeededSpace);

    public override void PlacementCommit()
    {
        // Only to be called at a position with a valid container.
        var home = GetValidContainer()!.GetModule<EnclosureContainerModule>()!;
        deco.Data.EnclosureInstanceId = home.DataProvider.Id;
        StartleAnimals(home);
    }

    protected override bool EnclosureAcceptsEntity(EnclosureContainerModule target)
    {
        var suits = Housing.SuitsDecoration(target.Template.Type == RequiredEnclosureType, BaseParkManager.CurrentParkType);
        // With a NeededSpace of 3 this asks for 3 in a new enclosure, but for 0 in the one it is
        // in. Both checks run before either result is used, so that the player can be given both
        // reasons at once.
        var fits = HasActualSpaceFor(target.Owner, target.Contents);
        if (!suits) Reasons.Add(NotPlacableReason.GetNoEnclosureReason(RequiredEnclosureType));
        if (!fits) Reasons.Add(NotPlacableReason.NotEnoughPlace);
        return suits && fits;
    }
}
