using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Logging;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Breeding;
using Halvorn.Fennic.Features.Enclosures.Decorations;
using Halvorn.Fennic.Features.Enclosures.Grounds;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Features.Extensions;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Park.Commands;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rules.Enclosures;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Ui.Audio;

namespace Halvorn.Fennic.Features.Enclosures;

/// <summary>Ties an enclosure to what the server stores of it, and answers what others ask about it as a whole.</summary>
public sealed partial class EnclosureDataProvider : ParkObjectDataProvider<VOEnclosureTemplate, VOEnclosure>, IDisposable
{
    private readonly IMessageBus bus;
    private readonly IInstanceManager instances;
    private readonly MessageSubscriptionToken? landBought;

    public EnclosureDataProvider(
        GameEntity owner, VOEnclosureTemplate template, VOEnclosure data, IMessageBus messageBus, IInstanceManager instanceManager)
        : base(owner, template, data, GameEntityTypeZaz.ENCLOSURES)
    {
        (bus, instances) = (messageBus, instanceManager);
        if (data.groundMat is { Length: > 0 } ground) ChangeEnclosureGround(ground);
        data.EnclosureObjectSpace = template.ObjectSpace;
        SetExtensions(data.Extensions);

        if (InRehab && instances.IsOwn)
        {
            landBought = bus.Subscribe<ParkExtendedMessage>(OnParkExtended);
            UpdateCellsToCompletePark();
        }
        else if (DeserializeCurrentCells() && CellSet.IsByteForm(data.Cells) && instances.IsOwn) UpdateCells();

        // A damaged record may put it over the edge of the park.
        var cells = owner.Spatial.OccupiedCells;
        foreach (var beyond in cells.Where(static cell => cell.X < 0 || cell.Y < 0).ToList()) cells.Remove(beyond);
    }

    public EnclosureContainerModule Container => Owner.GetModule<EnclosureContainerModule>()!;

    /// <summary>The floor that is shown in place of its usual one. It may be one that the player only tries.</summary>
    public EnclosureGroundDefinition? GroundDef { get; set; }

    public bool UnderConstruction => Data.CompletionTime is not null;

    public bool IsAquaEnclosure => Template.Type.IsAquarium();

    public bool IsBuffedInCurrentPark => instances.IsOwn && Template.IsBuffedIn(instances.Current.ParkManager.ParkTemplate.Type);

    public bool HasMultipleSpecies =>
        Container.GetContainedModules<AnimalDataProvider>().DistinctBy(static animal => animal.Template).Skip(1).Any();

    public bool HasActiveNeed =>
        HasActiveNeedOfType(NeedType.Care) || HasActiveNeedOfType(NeedType.Food) || HasActiveNeedOfType(NeedType.Play);

    public Room AnimalRoom =>
        new(Container.GetContainedModules<AnimalDataProvider>().Sum(static animal => animal.Template.NeededSpace), Data.Space);

    public Room ObjectRoom => new(
        Container.GetContainedModules<EnclosureObjectDataProvider>().Sum(static thing => thing.Template.NeededSpace),
        Data.EnclosureObjectSpace);

    public Room DecoRoom =>
        new(Container.GetContainedModules<EnclosureDecoDataProvider>().Sum(static deco => deco.Template.NeededSpace), Data.DecoSpace);

    /// <summary>As the species of the first animal counts them; none without animals.</summary>
    public RoomMates? RoomMates => Container.GetContainedModules<AnimalDataProvider>().ToList() is [{ Template: var first }, ..] animals
        ? new(animals.Count, Data.Space, first.NeededSpace, first.MaxMates, IsAquaEnclosure) : null;

    /// <summary>The one whose pair lives here; none if no breeding runs.</summary>
    public VOBreedingSlot? BreedingSlot =>
        IBreedingManager.Current?.BreedingSlots.FirstOrDefault(slot => slot.CurrentBreeding?.EnclosureId == Data.Id);

    /// <summary>The room for animals that comes and goes with one extension.</summary>
    public int SpaceOfExtension => Housing.SpaceOfExtension(IsAquaEnclosure, Const.Number);

    public override string ResourcePackName => "enclosureVariants";

    public override string CreateAction => "createEnclosure";
    protected override string UpdateAction => "updateEnclosure";
    protected override string DefaultRemovalAction => "removeEnclosure";
    protected override string DefaultSound => Sounds.FENCE;

    private bool InRehab => instances.Current.ParkManager.ShownType == ParkType.Rehab;

    /// <summary>Only animals have needs, and only these three have them together.</summary>
    public bool HasActiveNeedOfType(NeedType need) => need is NeedType.Food or NeedType.Care or NeedType.Play
        && Container.ContainsAnimals && Data.TimeOf(need)?.GetRemainingSeconds() < 1;

    /// <summary>The room for decorations goes with their number.</summary>
    public void SetExtensions(int count) =>
        (Data.Extensions, Data.DecoSpace) = (count, Housing.DecoSpace(Template.DecoSpace, Template.DecoSpaceIncrease, count));

    /// <summary>If not, the player is told why.</summary>
    public bool MayRemoveEnclosureExtensions()
    {
        var obstacle = Housing.ObstacleToShrinking(
            Data.Extensions, AnimalRoom.Less(SpaceOfExtension), DecoRoom.Less(Template.DecoSpaceIncrease));
        if (obstacle == ShrinkObstacle.None) return true;

        var why = obstacle switch
        {
            ShrinkObstacle.MinSize => "remove_extension_blocked_min_size_text",
            ShrinkObstacle.Animals => "remove_extension_blocked_animals_text",
            _ => "remove_extension_blocked_deco_text",
        };
        Tell(why, "remove_extension_blocked_title", "icon_enlargen_enclosure");
        return false;
    }

    /// <param name="definition">None for its usual floor.</param>
    public void ChangeEnclosureGround(EnclosureGroundDefinition? definition)
    {
        GroundDef = definition;
        bus.Publish(new EnclosureGroundChangedMessage(this));
    }

    /// <summary>A floor that nobody knows leaves it with its usual one.</summary>
    public void ChangeEnclosureGround(string definitionId)
    {
        var definition = Grounds.GetValueOrDefault(definitionId);
        if (definition is null) Log.Warning($"The enclosure {Id} has the unknown floor \"{definitionId}\".");
        ChangeEnclosureGround(definition);
    }

    public void ChangeEnclosureGroundToDefault()
    {
        if (Grounds.GetValueOrDefault(Template.Type.GetKey()) is { } usual) ChangeEnclosureGround(usual);
    }

    /// <summary>One that isn't finished remembers nothing, and is built anew when it is placed again.</summary>
    public override IUserProductInfo? GetUserProductInfo()
    {
        if (UnderConstruction) return null;

        var info = new EnclosureUserProductInfo { Completed = true, Ground = Data.groundMat is { Length: > 0 } paid ? paid : null };
        if (!HasSoldShape) (info.Cells, info.Extensions, info.Space) = (Serialize(), Data.Extensions, Data.Space);
        return info;
    }

    /// <summary>Gives it back the shape, the room and the floor that it had before it lay in the warehouse.</summary>
    public void Restore(EnclosureUserProductInfo info)
    {
        (Data.Cells, Data.groundMat) = (info.Cells, info.Ground);
        DeserializeCurrentCells();
        SetExtensions(info.Extensions);
        if (info.Extensions > 0) Data.Space = info.Space;
        if (info.Ground is { Length: > 0 } ground) ChangeEnclosureGround(ground);
    }

    /// <summary>All that is in it goes into the warehouse before it does, the animals first.</summary>
    public override void CommitEntityRemoval(bool duplicateRemoval)
    {
        foreach (var animal in Container.GetContainedModules<AnimalDataProvider>().ToList()) animal.CommitEntityRemoval(duplicateRemoval);
        foreach (var thing in Container.GetContainedModules<ParkObjectDataProvider>().ToList()) thing.CommitEntityRemoval(duplicateRemoval);
        base.CommitEntityRemoval(duplicateRemoval: false);
    }

    /// <summary>What is in it stays, for it is in its twin as well.</summary>
    public override void RemoveDuplicate() => base.CommitEntityRemoval(duplicateRemoval: false);

    public void Dispose() => landBought?.Dispose();

    protected override UpdateEntityCommand CreateUpdateCommand() => new UpdateEnclosureCommand(UpdateAction, this, updateCells: false);

    protected override RemoveEntityCommand RemoveEntityCommand(bool duplicateRemoval) => new RemoveEnclosureCommand(RemovalAction, this);

    private static IReadOnlyDictionary<string, EnclosureGroundDefinition> Grounds =>
        ServiceLocator.GetService<IEnclosureGroundManager>().EnclosureGroundDefinitions;
}
