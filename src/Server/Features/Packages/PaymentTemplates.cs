/*
 * Reads the table "premium" and sorts its rows by kind into packages, first present, bonus codes
 * and sales. The properties build their results from these rows on first use and keep them for
 * later calls. Describe turns a package row into what Checkout and PaymentServer work with, and
 * GetPaymentPrototypes gives out the same packages as templates.
 */
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Events;

namespace Halvorn.Fennic.Server.Features.Packages;

/// <summary>The diamond shop, in which nothing costs real money.</summary>
internal sealed class PaymentTemplates(Tables tables, EventCalendar calendar) : IFeature
{
    /// <summary>
    /// A kind without rows gives an empty sequence, so the properties need no check for it.
    /// </summary>
    private readonly ILookup<string, Row> rows = tables.Read<Row>("premium").ToLookup(row => row.Kind);

    /// <summary>Diamonds are told by their amount, everything else that a package holds as its only choice.</summary>
    public IReadOnlyList<Package> Packages => field ??= [.. rows["package"].Select(Describe)];

    /// <summary>The present that comes with the first purchase.</summary>
    public (string Id, PaymentItem Item)? FirstPaymentItem => field ??= rows["first"]
        .Select(first => ((string, PaymentItem)?)(first.Id, PaymentItem.ListOf(first.Id, first.Actions)[0])).FirstOrDefault();

    /// <summary>The rewards of the bonus codes.</summary>
    public IReadOnlyDictionary<string, IReadOnlyList<Entry>> Codes => field ??=
        rows["code"].ToDictionary(code => code.Id, code => code.Actions, StringComparer.OrdinalIgnoreCase);

    /// <summary>Days on which the diamond shop hangs out a picture.</summary>
    public IReadOnlyList<object> Sales => field ??= [.. rows["sale"].Select(sale =>
    {
        var days = sale.Data[0].Whole("days");
        // The same number of days sets the end: a start on 1 May with 3 days ends on 4 May.
        var start = calendar.Yearly(sale.Data[0].Text("date")!, days);
        return new { Identifier = sale.Id, StartDate = start, EndDate = start.AddDays(days), Image = sale.Data[0].Text("image") };
    })];

    [Templates("Payment")]
    public object GetPaymentPrototypes() => new
    {
        MainUrl = "/payment",
        Packages,
        FirstPaymentItems = rows["first"].Select(first =>
            new { _id = first.Id, Icon = first.Data[0].Text("icon"), Action = first.Actions[0] }),
    };

    /// <summary>
    /// Grants of 100 and 50 diamonds and one other action become Amount 150 and a single choice
    /// list with that action. Without other actions PaymentItems is null, and Checkout then offers
    /// no choice.
    /// </summary>
    private static Package Describe(Row package)
    {
        var (terms, others) = (package.Data[0], package.Actions.Where(action => !IsDiamonds(action)).ToList());
        // The row needs a data entry for its terms and a BalancePrice, or this throws.
        return new(
            package.Id, terms.Text("package_id")!, terms.Text("category")!,
            Amount: package.Actions.Where(IsDiamonds).Sum(action => action.Whole("amount")),
            Temporary: terms.Whole("temporary") == 1, EveryDays: terms.Whole("every_days"), Once: terms.Whole("once") == 1,
            Icon: $"icon_{package.Id}", PaymentItems: others.Count == 0 ? null : new([PaymentItem.ListOf(package.Id, others)]),
            Price: ((BalancePrice)package.Price!).Amount);
    }

    /// <summary>
    /// Grants of another currency are no diamonds and stay among the payment items.
    /// </summary>
    private static bool IsDiamonds(Entry action) => action.Type == "GrantBalanceAction" && action.Text("currency") == "premium";

    private sealed record Row(string Kind, string Id, int Level, Price? Price, IReadOnlyList<Entry> Data, IReadOnlyList<Entry> Actions);
}
