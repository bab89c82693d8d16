/*
 * Finishes a building site against payment, with the site's own price, id and command name in the
 * request.
 */
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.Economy.Payments;

namespace Halvorn.Fennic.Input.Construction;

/// <summary>The player pays for something to be finished at once.</summary>
public sealed class AccelerateConstructionRequest : BasePaymentRequest
{
    private readonly EntityConstructionModule site;

    /// <summary>
    /// The price goes in as a function, so it is read from the site when asked for and not fixed
    /// here.
    /// </summary>
    public AccelerateConstructionRequest(EntityConstructionModule site) : base(() => site.FinishPrice) =>
        (this.site, BatchCategory) = (site, BatchType.Instant);

    public override string CommandName => $"accelerate{site.CommandBaseName}";

    /// <summary>
    /// The site may finish or lose its owner before the player confirms.
    /// </summary>
    protected override bool IsStillPossible => site is { Owner: not null, RemainingSeconds: > 0 };

    protected override string WordsIfTooLate => "popup_buy_finish_construction_already_finished";

    protected override void ExecuteCommand()
    {
        base.ExecuteCommand();
        site.Finish();
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("instance_id", site.Thing.Data.Id);
    }
}
