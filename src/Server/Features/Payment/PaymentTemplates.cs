/*
 * Turns the rows of the premium table into the answers for the shop, the special offers, the promo
 * rewards and the friends' rewards. The table is read once, when the feature is made, and grouped
 * by the kind of its rows. Each template method then picks the groups that it needs and shapes
 * them anew when it is called. Only the periods of the offers depend on more than the table: the
 * calendar says when they start.
 */
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Events;

namespace Halvorn.Fennic.Server.Features.Payment;

/// <summary>The diamond shop, in which nothing costs real money, offers for some days, and presents for friends of friends.</summary>
internal sealed class PaymentTemplates(Tables tables, EventCalendar calendar) : IFeature
{
    /// <summary>
    /// A kind without rows gives an empty sequence here, not an exception, so a table without
    /// offers or promos leads to empty lists.
    /// </summary>
    private readonly ILookup<string, Row> rows = tables.Read<Row>("premium").ToLookup(row => row.Kind);

    /// <summary>Diamonds are told by their amount, everything else that a package holds as its only choice.</summary>
    public IEnumerable<Package> Packages => rows["package"].Select(package => new Package(
        package.Id, package.Data[0].Text("package_id"), package.Data[0].Text("category"),
        Amount: package.Actions.Where(IsDiamonds).Sum(action => action.Whole("amount")),
        Temporary: package.Data[0].Whole("temporary") == 1,
        Icon: $"icon_{package.Id}",
        PaymentItems: package.Actions.All(IsDiamonds) ? null : new
        {
            Items = new[] { package.Actions.Where(action => !IsDiamonds(action)).Select((action, index) =>
                new { _id = $"{package.Id}_{index}", Amount = 1, PaymentItem = new { Action = action } }) },
        }));

    [Templates("Payment")]
    public object GetPaymentPrototypes() => new
    {
        MainUrl = "/payment",
        Packages,
        FirstPaymentItems = rows["first"].Select(first =>
            new { _id = first.Id, Icon = first.Data[0].Text("icon"), Action = first.Actions[0] }),
    };

    [Templates("payment")]
    public object GetSpecialOffersConfig() => new
    {
        Bundles = rows["offer"].Select(offer =>
            new { _id = offer.Id, offer.Actions, offer.Price, Discount = offer.Data[0].Whole("discount") }),
        Periods = rows["offer"].Select(offer =>
        {
            var days = offer.Data[0].Whole("days");
            var start = calendar.Weekly((DayOfWeek)offer.Data[0].Whole("weekday"), days);
            // The start day is part of the id, so the same offer gets another id for a period that
            // starts on another day, while BundleId still leads to its bundle. With 3 days, a
            // period that starts on a Friday ends on the Monday after.
            return new { _id = $"{offer.Id}_{start:yyyyMMdd}", BundleId = offer.Id, StartDate = start, EndDate = start.AddDays(days) };
        }),
    };

    /// <summary>
    /// Actions of any other type are left out of both lists.
    /// </summary>
    [Templates("promo")]
    public IEnumerable<object> GetPromoRewards() => rows["promo"].Select(promo => new
    {
        _id = promo.Id,
        GrantedBalance = promo.Actions.Where(action => action.Type == "GrantBalanceAction"),
        GrantedProducts = promo.Actions.Where(action => action.Type == "AddProductAction"),
    });

    [Templates("friends")]
    public IEnumerable<object> GetRecruitRewardTemplates() =>
        rows["recruit"].Select(step => new { _id = step.Id, RequiredPoints = step.Level, Reward = step.Actions[0] });

    /// <summary>
    /// Both parts count: a grant of another currency is an item. A package with 100 premium and 50
    /// of something else has the Amount 100 and one payment item, whose id ends in _0.
    /// </summary>
    private static bool IsDiamonds(Entry action) => action.Type == "GrantBalanceAction" && action.Text("currency") == "premium";

    /// <summary>
    /// Packages, first payments and offers need at least one entry in Data, first payments and
    /// recruit steps at least one in Actions, because the first is taken without a check.
    /// </summary>
    private sealed record Row(string Kind, string Id, int Level, Price? Price, IReadOnlyList<Entry> Data, IReadOnlyList<Entry> Actions);
}
