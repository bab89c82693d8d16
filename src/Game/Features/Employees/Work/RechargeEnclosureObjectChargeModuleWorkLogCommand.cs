using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Enclosures.Objects;

namespace Halvorn.Fennic.Features.Employees.Work;

/// <summary>A zookeeper has made an empty trough, toy or bath ready again. That brings him nothing.</summary>
public sealed class RechargeEnclosureObjectChargeModuleWorkLogCommand(
    IEmployee employee, EnclosureDataProvider enclosure, EnclosureObjectChargeModule thing) : AbstractEmployeeWorkLogCommand(employee)
{
    public override string CommandName => "employeeRechargeEnclousreObject";

    protected override void ExecuteCommand()
    {
        thing.ValidateCharges();
        thing.ReCharge();
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("instance_id", enclosure.Id);
        data.Add("object_instance_id", thing.Id);
    }
}
