using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Enclosures.Objects;

namespace Halvorn.Fennic.Features.Employees;

/// <summary>The module of somebody who can be sent to a patient of the Animal Hospital.</summary>
public interface IRehabEmployee
{
    bool IsBusy { get; }

    /// <summary>Drops what he does, walks over and sees to the needs that are his to see to.</summary>
    void SendTo(AnimalDataProvider patient);

    /// <summary>Drops what he does, walks over, makes it ready again and takes its experience along.</summary>
    void SendTo(EnclosureObjectChargeModule thing);
}
