using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Packages;
using Halvorn.Fennic.Integrations.Newsletter;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;
using Marvet.Payment;
using PublisherServices = Marvet.Services.Core.ServiceManager;

namespace Halvorn.Fennic.Economy.BonusCodes;

/// <summary>Takes the codes that players are given, and leads to where they are given some.</summary>
public sealed class BonusCodeWindow : BaseWindow
{
    private VevAravivaZazozed payment = null!;

    /// <summary>A code is on its way: another has to wait for the answer.</summary>
    private bool sending;

    public TextField CodeField = null!;
    public Button SubmitButton = null!;

    /// <summary>A code that was tried already isn't sent again.</summary>
    [Operation]
    public void ButtonClicked()
    {
        if (!SubmitButton.Interactable) return;
        // The answer may come at once.
        Listen(true);
        if (!payment.ValidateCode(CodeField.Value.Trim())) Listen(false);
    }

    [Operation]
    public void OnCodeChanged() => SubmitButton.Interactable = !sending && CodeField.Value.Trim() != "";

    [Operation]
    public void OpenNewsletterWindow() => Bus.Publish(new Navigate(this, typeof(NewsletterWindow)));

    protected override void registerServices()
    {
        base.registerServices();
        payment = PublisherServices.GetService<VevAravivaZazozed>();
    }

    protected override void Init()
    {
        base.Init();
        CodeField.Value = "";
        OnCodeChanged();
    }

    private void Listen(bool on)
    {
        if (on) payment.EventBonusCodesDone += OnAnswer;
        else payment.EventBonusCodesDone -= OnAnswer;
        sending = on;
        OnCodeChanged();
    }

    private void OnAnswer(BonusCodeResponse answer)
    {
        Listen(false);
        if (answer.Result) OnCloseClicked();
        Bus.Show(new ShowTextMessage(this, answer.Message, Loca.Get("bonuscodes_window_header"), "icon_gift"));
    }
}
