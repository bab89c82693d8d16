/*
 * Passes activation on to the piggy bank manager, and counts as supported just while that service
 * is registered, since Execute fetches it unconditionally.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.Economy.PiggyBank;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>Sets up an empty piggy bank.</summary>
public class ActivatePiggyBankAction : VOAction
{
    public override bool IsSupported => ServiceLocator.HasService<IPiggyBankManager>();

    public override void Execute(Dictionary<GlobalActionParam, object> globalActionParams) =>
        ServiceLocator.GetService<IPiggyBankManager>().Activate();
}
