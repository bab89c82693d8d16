using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Rules.Needs;

namespace Halvorn.Fennic.Features.Needs;

/// <summary>Shows an enclosure and what is in it at this moment to the rules of care.</summary>
public sealed class Home(EnclosureDataProvider enclosure) : ICaredHome
{
    public string Id => enclosure.Id;
    public string Type => enclosure.Template.Type.GetKey();
    public bool IsShared => enclosure.Template.SharedInCurrentPark;
    public bool IsBuffed => enclosure.IsBuffedInCurrentPark;
    public bool IsHospital => BaseParkManager.InRehab;

    public IReadOnlyList<AnimalDataProvider> Residents { get; } =
        [.. enclosure.Owner.GetModule<EnclosureContainerModule>()!.GetContainedModules<AnimalDataProvider>()];

    public IReadOnlyList<ICaredAnimal> Animals => field ??= [.. Residents.Select(static animal => new Resident(animal))];

    /// <summary>The enclosure that an animal or an object is in.</summary>
    public static Home Around(IEnclosureObjectModule inside) => new(inside.EnclosureEntity!.GetModule<EnclosureDataProvider>()!);

    /// <param name="need">What is met.</param>
    /// <param name="option">With what.</param>
    /// <param name="patient">Only its need is; without one that of all.</param>
    public CareDeed Deed(NeedType need, PriceOptionType option = PriceOptionType.Free, AnimalDataProvider? patient = null) =>
        new(this, patient is null ? Animals : [new Resident(patient)], need.Key, option, Const.Number);

    /// <summary>None in the Animal Hospital and in other players' parks.</summary>
    public EnclosureNeedModule? ModuleOf(NeedType need) =>
        enclosure.Owner.GetModules<EnclosureNeedModule>().FirstOrDefault(module => module.NeedType == need);

    public CareObject? ObjectFor(string need) => enclosure.Owner.GetModule<EnclosureContainerModule>()!
        .GetContainedModules<EnclosureObjectChargeModule>()
        .Where(thing => thing.SupportsNeed(AnimalNeedTypeUtils.FromKey(need)))
        .MinBy(static thing => thing.Id, StringComparer.Ordinal)?.CareObject;

    public bool HasNeed(string need) => enclosure.Data.TimeOf(AnimalNeedTypeUtils.FromKey(need))?.isPast() == true;

    public void ResetNeed(string need, int seconds) => ModuleOf(AnimalNeedTypeUtils.FromKey(need))?.ResetNeed(seconds);
}
