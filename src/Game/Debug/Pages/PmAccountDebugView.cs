/*
 * Shows the state of the premium account and offers buttons that send debug commands for
 * experience points and a daily task. The account is fetched anew at every drawing and not kept,
 * so the labels follow whatever the manager returns at that moment.
 */
using Halvorn.Core.Service;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Sketching;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Debug.Overlay;
using Halvorn.Fennic.Progress.PremiumAccount;
using Halvorn.Fennic.Progress.PremiumAccount.Levels;
using Halvorn.Fennic.Progress.PremiumAccount.Quests;

namespace Halvorn.Fennic.Debug.Pages;

/// <summary>Shows the premium account, and helps it on.</summary>
public sealed class PmAccountDebugView : AbstractDebugMode
{
    public override string Name => "Premium Account";
    public override string Description => "Test PM Account";
    public override int Priority => 2;

    public override void PrintStaticContent(Sketch sketch) { }

    public override void PrintScrollViewContent(Sketch sketch)
    {
        var account = ServiceLocator.GetService<IPremiumAccountManager>().GetPremiumAccount();
        sketch.Label($"Level: {account.CurrentLevel}", DebugView.LABEL_STYLE);
        sketch.Label($"XP: {account.CurrentXp}", DebugView.LABEL_STYLE);
        sketch.Label($"Tier: {account.CurrentTier}", DebugView.LABEL_STYLE);
        // The account may have no such time, and then the line is left out. The same goes for the
        // limit below.
        if (account.ExpireTime is { } end) sketch.Label($"Expire Time: {DateUtils.DateString(end.DateTime)}", DebugView.LABEL_STYLE);
        if (account.ExtendTimeLimit is { } limit) sketch.Label($"Extend Time: {DateUtils.DateString(limit.DateTime)}", DebugView.LABEL_STYLE);
        // The amount is fixed in the handler, and a new command is made for each press.
        if (sketch.Button("Grant 100 xp", style: DebugView.BUTTON_STYLE)) new DebugCommand(new GrantPmXpCommandHandler(100)).Execute();
        // Changes nothing in the account; it just writes to the log where extending is done.
        if (sketch.Button("Extend Bronze 1", style: DebugView.BUTTON_STYLE))
            Log.Info("Accounts are extended where players do it, in their window.");
        if (sketch.Button("Generat Daily Task", style: DebugView.BUTTON_STYLE))
            new DebugCommand(new GenerateDailyTaskCommandHandler()).Execute();
    }
}
