using Halvorn.Core.Entities;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Park.Objects;

namespace Halvorn.Fennic.Features.Enclosures.Objects;

/// <summary>Ties an object in an enclosure to what the server stores of it.</summary>
public sealed class EnclosureObjectDataProvider(GameEntity owner, VOEnclosureObjectTemplate template, VOEnclosureObject data)
    : ParkObjectDataProvider<VOEnclosureObjectTemplate, VOEnclosureObject>(owner, template, data, GameEntityTypeZaz.ENCLOSURE_OBJECTS),
        IEnclosureObjectModule
{
    public GameEntity? EnclosureEntity { get; set; }

    /// <summary>Animals come to it with this need.</summary>
    public bool Serves(NeedType need) => Template.Type switch
    {
        EnclosureObjectType.Feeding => need is NeedType.Food or NeedType.Food_Rehab,
        EnclosureObjectType.Drinking => need is NeedType.Care or NeedType.Care_Rehab,
        EnclosureObjectType.Toy => need is NeedType.Play or NeedType.Play_Rehab,
        _ => false,
    };

    public override string CreateAction => ForPark("createEnclosureObject");
    protected override string UpdateAction => ForPark("updateEnclosureObject");
    protected override string DefaultRemovalAction => ForPark("removeEnclosureObject");
}
