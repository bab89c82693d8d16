/*
 * Lists buttons that each open one window or popup with made-up data where it needs some. The
 * local function Offer draws a button and, on a press, opens the window and then closes the debug
 * panel. Popups go through Show, which sends a message on the bus, while the guild window is
 * reached by navigation and the rating through its manager.
 */
using Halvorn.Core.Service;
using Halvorn.Engine.Device;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Sketching;
using Halvorn.Fennic.Debug.Overlay;
using Halvorn.Fennic.Economy.Packages;
using Halvorn.Fennic.Integrations.Rating;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Social.Guilds;
using Halvorn.Fennic.Social.Guilds.Members;
using Halvorn.Fennic.Social.Guilds.Overview;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Debug.Pages;

/// <summary>Opens windows and popups that are otherwise long in coming.</summary>
public sealed class WindowDebugView : AbstractDebugMode
{
    public override string Name => "WindowTest";
    public override string Description => "Open windows";
    public override int Priority => 1;

    public override void PrintStaticContent(Sketch sketch) { }

    public override void PrintScrollViewContent(Sketch sketch)
    {
        // It is the home of the player's own guild.
        if (ServiceLocator.GetService<IGuildManager>().Guild is not null)
            Offer("GuildOverviewWindow", () => Bus.Publish(new Navigate(this, typeof(GuildOverviewWindow)) { ShowAdvisor = false }));
        Offer("GuildMemberLevelUpNotification", () => Show<GuildMemberLevelUpNotification>(new GuildMemberLevelUpNotificationData { Level = 2 }));
        Offer("RatingNotification", ShowRating);
        Offer(
            "PaymentReward",
            () => Show<ChoosePaymentRewardsNotification>(new ChoosePaymentRewardsNotificationData { UserPayment = SamplePayment() }));

        // The action runs only on a press, so sample data is made only then and not on each draw.
        void Offer(string name, Action open)
        {
            if (!sketch.Button(name, style: DebugView.BUTTON_STYLE)) return;
            open();
            ClosePanel();
        }
    }

    /// <summary>
    /// The type parameter only names the popup: the message carries its type, and whoever shows it
    /// creates the instance.
    /// </summary>
    private void Show<T>(INotificationData data) where T : INotification => Bus.Show(new ShowPopupMessage(this, typeof(T), null, data));

    /// <summary>Also to somebody who doesn't want to be asked any more.</summary>
    private static void ShowRating()
    {
        // The stored wish not to be asked has to go before Show is called. It isn't put back
        // afterwards.
        World.Current.System<Preferences>().Delete(RatingManager.Hide);
        ServiceLocator.GetService<IRatingManager>().Show();
    }

    /// <summary>
    /// Three choices, of two, three and two items, so that the popup is seen with rows of different
    /// length. The same item objects are used in several rows.
    /// </summary>
    private static VOUserPayment SamplePayment()
    {
        var (tortoise, terrarium, python) = (Item("animal_tortoise"), Item("enclosure_terra_steppe"), Item("animal_python_green"));
        return new()
        {
            Amount = 10, Payed = true,
            PaymentItemChoices = [[tortoise, terrarium], [tortoise, terrarium, python], [tortoise, terrarium]],
        };
    }

    /// <summary>
    /// One name gives both ids: "animal_tortoise" becomes "payment_animal_tortoise" and
    /// "product_animal_tortoise".
    /// </summary>
    private static VOPaymentItemAmount Item(string thing) => new()
    {
        Id = $"payment_{thing}", PaymentItem = new(new AddProductAction { ProductId = $"product_{thing}", Amount = 1 }),
    };
}
