/*
 * Collects how many animals the player gives from each stack and how many he buys, and turns that
 * into one DonateToContestCommand. ProcessData fills the list with GuildContestDonationViewModel
 * rows, whose pagers report back through the two ValueChanged operations. Those update the shared
 * counts and the button. Donate checks whether the player may give at all, and PromptDonation then
 * builds the command and runs it, after a confirmation if something is bought.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Social.Guilds.Contests;

/// <summary>Lets the player choose animals for a contest: his own from the warehouse, and some that he buys for it.</summary>
public sealed class GuildContestDonationNotification : AbstractNotification<GuildContestDonationNotificationData>
{
    /// <summary>How many of each stack.</summary>
    private Dictionary<MongoId, int> productsToDonate = [];

    private int productsToBuy;

    public SwipeListConfig ListConfig = null!;
    public Button DonateButton = null!;

    private IProductManager Products => Services.GetService<IProductManager>();
    private IPaymentManager Payments => Services.GetService<IPaymentManager>();

    [Operation]
    public void ShopPagerValueChanged(int amount)
    {
        productsToBuy = amount;
        RefreshButton();
    }

    /// <param name="chosen">The stack and how many of it.</param>
    [Operation]
    public void AmountPagerValueChanged(KeyValuePair<MongoId, int> chosen)
    {
        // A stack set back to 0 is removed, so that the number of entries tells whether anything
        // is chosen from the warehouse.
        if (chosen.Value > 0) productsToDonate[chosen.Key] = chosen.Value;
        else productsToDonate.Remove(chosen.Key);
        RefreshButton();
    }

    [Operation]
    public void Donate()
    {
        // Asked on the click and not when the popup opens, so the answer fits the moment of
        // giving.
        var donations = Services.GetService<IGuildManager>().GetDonationManager();
        if (donations.MayDonate()) PromptDonation();
        else
        {
            donations.ShowDonationBlockedPopup();
            Close();
        }
    }

    /// <summary>What is wanted can be bought here, and any animal of that species in the warehouse will do.</summary>
    protected override void ProcessData(GuildContestDonationNotificationData data)
    {
        (productsToDonate, productsToBuy) = ([], 0);
        // A row gets the amount chosen so far, so one that is filled again keeps its number. The
        // row without an id stands for the shop and gets productsToBuy. A contest of another kind
        // leaves the list empty.
        ListConfig.Show(
            data.Contest is AnimalContest contest ? EntriesFor(contest.Product) : [],
            (GuildContestDonationViewModel view, IUserProduct product) =>
                view.SetData(product, product.Id.Value is null ? productsToBuy : productsToDonate.GetValueOrDefault(product.Id)));
        RefreshButton();
    }

    private IEnumerable<IUserProduct> EntriesFor(IProductTemplate wanted)
    {
        var own = Products.GetWarehouse().GetProductsUnfiltered()
            .Where(stack => stack.Count > 0 && AnimalOf(stack.ProductTemplate) == AnimalOf(wanted)).ToList();
        // The first row has a blank id, which marks it as the shop. With two fitting stacks there
        // are three rows; with none there are two, and the second has a dummy id so that it isn't
        // taken for the shop as well.
        return [None(new()), .. own.Count > 0 ? own : [None("dummy_user_product")]];

        VOUserProduct None(MongoId id) => new() { Id = id, ProductId = $"{wanted.Id}", ProductTemplate = wanted };
    }

    /// <summary>
    /// Two products are the same animal if their construction plans share an ObjectId. Products
    /// without a plan give null.
    /// </summary>
    private static string? AnimalOf(IProductTemplate product) => product.GetExtensionData<IConstructionPlan>()?.ObjectId;

    private void PromptDonation()
    {
        if (Data.Contest is not AnimalContest contest || productsToDonate.Count + productsToBuy == 0) return;
        // The command keeps this very dictionary. ProcessData starts a new one instead of clearing
        // it, so a command that still waits for confirmation doesn't lose its choice.
        var command = new DonateToContestCommand(
            contest, productsToDonate, contest.Product.GetExtensionData<IShopItem>()!.Price!, productsToBuy);
        // Animals from the warehouse cost nothing more, so they go without a question; buying even
        // one asks first.
        if (productsToBuy == 0) Payments.ExecuteRequest(command);
        else
            command.ShowConfirmationPopup(
                Loca.Get("popup_guild_contest_donation_confirm_title"),
                Loca.Get(
                    "popup_guild_contest_donation_confirm_text", "amount", $"{productsToBuy}", "product", contest.Product.Translation),
                _ => Payments.ExecuteRequest(command), Icons.GUILD_CONTEST);
        Close();
    }

    /// <summary>
    /// This adds stacks to animals, so it is no total: 3 from one stack and 5 bought make 6. It
    /// serves just to tell nothing from something.
    /// </summary>
    private void RefreshButton() => DonateButton.Interactable = productsToDonate.Count + productsToBuy > 0;
}
