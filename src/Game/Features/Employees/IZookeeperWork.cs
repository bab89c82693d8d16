using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Features.Needs;

namespace Halvorn.Fennic.Features.Employees;

/// <summary>A module of a zookeeper that carries out what he finds to do at an enclosure, and writes it into his work log.</summary>
public interface IZookeeperWork
{
    /// <summary>Fills an empty trough, toy or bath for nothing.</summary>
    void Recharge(EnclosureObjectChargeModule thing);

    void CollectXp(EnclosureObjectChargeModule thing);

    void Satisfy(EnclosureNeedModule need);
}
