/*
 * Empties a store's till in one step, credits the player and records the building and amount for
 * transfer. ExecuteCommand has to run before AddTransferData, which reads the amount it stored.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.Economy.Modifiers;
using Halvorn.Fennic.Features.Stores.Tills;
using Halvorn.Fennic.Rules.Modifiers;
using Halvorn.Fennic.Ui.Audio;

namespace Halvorn.Fennic.Features.Stores;

/// <summary>The player empties the till of a store.</summary>
public sealed class CollectMoneyCommand(StoreModule store) : AbstractCommand
{
    /// <summary>
    /// Whole coins taken from the till, before the perk raises them: 12.7 gives 12.
    /// </summary>
    private int collected;

    public override string CommandName => "collectMoneyFromStore";

    protected override void ExecuteCommand()
    {
        (collected, store.Money) = (Takings.Whole(store.Money), 0);
        ServiceLocator.GetService<ISoundManager>().PlaySound(Takings.Sound);
        // An amount of zero credits nothing and raises no statistic.
        if (collected > 0) Takings.Credit(store.Owner, ModifierProvider.Current.Raised(Perk.StoreMoney, collected));
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        data.Add("building_instance_id", store.Id);
        data.Add("money", collected);
    }
}
