using Halvorn.Core.Entities;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Employees;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Needs;
using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Park.Simulation;

/// <summary>A profession that cares for the animals.</summary>
public abstract class BaseUpdateParkNeedEmployeeSubModule(
    IEntityManager entityManager, IEmployeeManager employeeManager, IStatistics statistics, EpochTime absentSince)
    : BaseUpdateParkEmployeeSubModule(entityManager, employeeManager, statistics, absentSince)
{
    protected virtual NeedHandleType HandleType =>
        BaseParkManager.CurrentParkType == ParkType.Rehab ? NeedHandleType.Animal : NeedHandleType.Enclosure;

    protected abstract IReadOnlyList<string> HandledNeeds { get; }

    protected abstract int CalculateRequiredEmployeeAmount();

    protected override void UpdateEmployees(List<VOEmployee> employees, int absentSeconds)
    {
        var animals = Find<AnimalDataProvider>(GameEntityTypeZaz.ANIMALS)
            .ToLookup(static animal => animal.Data.EnclosureInstanceId, static animal => new Resident(animal));
        var objects = Find<EnclosureObjectDataProvider>(GameEntityTypeZaz.ENCLOSURE_OBJECTS)
            .ToLookup(static thing => thing.Data.EnclosureInstanceId);
        var homes = Find<EnclosureDataProvider>(GameEntityTypeZaz.ENCLOSURES).Where(home => animals.Contains(home.Id))
            .Select(home => new Home(home, [.. animals[home.Id]], objects[home.Id]));
        var round = new CareRound(
            HandledNeeds, HandleType == NeedHandleType.Animal, absentSeconds, static name => Const.Get(name), StatisticsManager.Raise);
        foreach (var (person, need, xp) in round.Walk([.. homes], employees.Count, CalculateRequiredEmployeeAmount()))
            EmployeeManager.UpdateWorkLog(employees[person], Enum.Parse<EmployeeWorkType>($"SatisfyNeed{need}", ignoreCase: true), xp, 1);
    }

    private static NeedType TypeOf(string need) => Enum.Parse<NeedType>(need, ignoreCase: true);

    private sealed class Resident(AnimalDataProvider animal) : ICaredAnimal
    {
        public string Species => animal.TemplateName;
        public bool IsHealed => animal.Data.IsHealed;

        public IEnumerable<CareNeed> Needs =>
            animal.Template.Needs.Select(static need => new CareNeed($"{need.NeedType}".ToLowerInvariant(), need.Duration, need.Xp));

        public bool HasNeed(string need) => animal.Data.Needs.TimeOf(TypeOf(need))?.isPast() != false;

        public void ResetNeed(string need, int seconds) => animal.Data.Needs.SetTime(TypeOf(need), EpochTime.FromDelta(seconds));
    }

    private sealed class Home(
        EnclosureDataProvider home, IReadOnlyList<ICaredAnimal> animals, IEnumerable<EnclosureObjectDataProvider> objects) : ICaredHome
    {
        public string Type => $"{home.Template.Type}".ToLowerInvariant();
        public bool IsShared => home.Template.SharedInCurrentPark;
        public IReadOnlyList<ICaredAnimal> Animals => animals;

        public CareObject? ObjectFor(string need) => objects.FirstOrDefault(thing => thing.Serves(TypeOf(need))) is { } found
            ? new(found.Data, found.Template.Type == EnclosureObjectType.Feeding, found.Template.BonusXPFactor)
            : null;

        public bool HasNeed(string need) => home.Data.TimeOf(TypeOf(need))?.isPast() == true;

        public void ResetNeed(string need, int seconds) => home.Data.SetTime(TypeOf(need), EpochTime.FromDelta(seconds));
    }
}
