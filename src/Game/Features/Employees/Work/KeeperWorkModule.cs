using Halvorn.Core.Entities;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Features.Needs;

namespace Halvorn.Fennic.Features.Employees.Work;

/// <summary>Lets a zookeeper or veterinarian carry out what there is to do for the animals, and writes it into the work log.</summary>
public sealed class KeeperWorkModule(VOEmployee employee) : IGameEntityModule, IZookeeperWork, IPatientWork
{
    public GameEntity Owner { get; set; } = null!;

    public void Recharge(EnclosureObjectChargeModule thing) => new RechargeEnclosureObjectChargeModuleWorkLogCommand(
        employee, thing.EnclosureEntity!.GetModule<EnclosureDataProvider>()!, thing).Execute();

    public void CollectXp(EnclosureObjectChargeModule thing) => new ZookeeperCollectXpWorkLogCommand(employee, thing).Execute();

    public void Satisfy(EnclosureNeedModule need) => new SatisfyEnclosureEmployeeWorkLogCommand(employee, need).Execute();

    public void Satisfy(INeedModule need) => new SatisfyAnimalNeedEmployeeWorkLogCommand(employee, (AnimalNeedModule)need).Execute();
}
