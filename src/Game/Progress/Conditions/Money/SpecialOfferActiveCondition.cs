using System.ComponentModel;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Economy.SpecialOffers;

namespace Halvorn.Fennic.Progress.Conditions.Money;

/// <summary>The special offer has changed to a particular one, to any, or to none.</summary>
public class SpecialOfferActiveCondition : VOCondition
{
    /// <summary>The id of a bundle, "Any" or "None".</summary>
    [TypeConverter(typeof(SpecialOffersFieldConverter))]
    public string? OfferId { get; set; }

    public override string GetTaskText() => "";

    protected override void Init() => ListenTo<SpecialOfferChangedMessage>(message =>
    {
        if (message.Sender is not ISpecialOffersManager offers) return;
        var matches = offers.GetActiveBundle() is { } bundle ? OfferId == "Any" || OfferId == bundle.Id : OfferId == "None";
        Progress = matches ? 1 : 0;
    });

    protected override long CalcProgress() => 0;
}
