/*
 * Buys one locked place in the staff house through the payment system. OfferedIn picks the places
 * that can be bought now, and the caller issues one request for each. Requests for the same house
 * can be merged: AddTransferData starts two lists with the first place, and Merge appends the
 * later ones.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Rules.Economy;

namespace Halvorn.Fennic.Features.Employees.StaffHouse;

/// <summary>The player buys a place in the staff house. Several in a row reach the server as one deed, with the price of each.</summary>
public sealed class BuyEmployeeSlotRequest(VOBuilding house, VOEmployeeSlot slot, IBasePrice price) : BasePaymentRequest(price)
{
    /// <summary>
    /// Keys of two parallel lists: the same index in both means the same place, so they have to
    /// grow together.
    /// </summary>
    private const string Slots = "slot_instance_ids", Templates = "slot_template_ids";

    /// <summary>Of one place.</summary>
    public static VOPrice Price => new((long)Const.Get("employee_slot_base_cost"), Currency.Premium);

    public override string CommandName => "buyEmployeeSlot";

    private VOBuilding House => house;

    /// <summary>The places that the player's level allows, the lowest first.</summary>
    public static List<VOEmployeeSlot> OfferedIn(BuildingDataProvider? house)
    {
        // Needs a loaded user level. A null house gives an empty list, because both sides of the
        // join fall back to empty.
        var level = ServiceLocator.GetService<IUserLevelProvider>().Level!.Level;
        return
        [
            .. from slot in house?.Data.EmployeeSlots ?? []
               join template in house?.Template.EmployeeSlots ?? [] on slot.TemplateId equals template.SlotId
               where slot.Locked && template.MinLevel <= level
               orderby template.MinLevel
               select slot,
        ];
    }

    public override bool CanBeMerged(ICommand? command) => command is BuyEmployeeSlotRequest earlier && earlier.House == house;

    /// <summary>
    /// The casts rely on AddTransferData having stored a List&lt;string&gt; under both keys.
    /// </summary>
    public override void Merge(Dictionary<string, object?> previousData)
    {
        ((List<string>)previousData[Slots]!).Add($"{slot.Id}");
        ((List<string>)previousData[Templates]!).Add(slot.TemplateId);
    }

    protected override void ExecuteCommand()
    {
        base.ExecuteCommand();
        // Unlocked locally as well, so OfferedIn no longer returns this place.
        slot.Locked = false;
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("building_instance_id", house.Id);
        data.Add(Slots, new List<string> { $"{slot.Id}" });
        data.Add(Templates, new List<string> { slot.TemplateId });
    }
}
