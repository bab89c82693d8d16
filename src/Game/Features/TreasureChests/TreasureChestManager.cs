/*
 * Keeps the kinds of chest that the server sends and opens the two dialogues about a chest. A full
 * chest leads to the popup with the wheel, which sends the opening command itself; one still
 * filling leads to a confirmation, and the paid request runs only when the player agrees.
 */
using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Fennic.App.Templates;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.TreasureChests;

/// <inheritdoc cref="ITreasureChestManager"/>
public sealed class TreasureChestManager(IMessageBus messageBus, IPaymentManager payments)
    : InitializableService(messageBus), ITreasureChestManager, ITemplateRequester
{
    public IReadOnlyList<VOTreasureChestTemplate> Templates { get; private set; } = [];

    /// <summary>
    /// Gives null for an unknown id, and for each id until the templates have arrived.
    /// </summary>
    public VOTreasureChestTemplate? GetTemplatebyId(string? id) => Templates.FirstOrDefault(template => template.Id.Equals(id));

    public void ClaimTreasure(TreasureChestModule chest)
    {
        if (chest is { IsFull: true, Template: { } template })
            Bus.Show(new ShowPopupMessage(
                this, typeof(TreasureChestWaitingPopup), null, new TreasureChestWaitingPopupData(template, chest)));
    }

    public void ResetChestTimer(TreasureChestModule chest)
    {
        // A full chest has no time left to buy, and without a template none can be reckoned.
        if (chest.IsFull || chest.Template is null) return;
        var request = new ResetTreasureChestTimerRequest(chest);
        request.ShowConfirmationPopup(
            Loca.Get("treasure_chest_reset_timer_title"), Loca.Get("treasure_chest_reset_timer_text"),
            _ => payments.ExecuteRequest(request), Icons.ACCELERATE);
    }

    /// <summary>
    /// The answer replaces the whole list; a module that has already found its template keeps that
    /// object.
    /// </summary>
    public ITemplateRequest GetRequest() => new TemplateRequest<GetTreasureChestTemplatesResponse>(
        (response, _) => Templates = response.Templates, "user", "getTreasureChestTemplates");

    protected override void InitializeSelf() => IsInitializedSelf = true;

    protected override void DeInitializeSelf() { }
}
