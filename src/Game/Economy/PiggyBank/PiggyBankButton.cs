using Halvorn.Fennic.Ui.Hud;

namespace Halvorn.Fennic.Economy.PiggyBank;

/// <summary>Leads to the piggy bank as long as the player has one.</summary>
public sealed class PiggyBankButton : EyeCatcher
{
    private PiggyBankManager Manager => (PiggyBankManager)Services.GetService<IPiggyBankManager>();

    protected override bool MayShow => Manager.IsActive;
    protected override long? SecondsLeft => Manager.End.GetRemainingSeconds();

    public override void OnClick() => Manager.ShowMainWindow();
}
