/*
 * Fills one card of the overview from the template that the list assigns to it. Setting Template
 * refreshes the whole card, and null hides it. After that, NPCChangedMessage brings a full
 * refresh, while the timer renews just the gift line. Guests are looked up by the template's id,
 * which for a copy made by VONPCTemplate.As is the id of the variant.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Items.Locks;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Sprites;
using System.Globalization;

namespace Halvorn.Fennic.Features.Npcs.Views;

/// <summary>A card for a sort of guests: how many the player has, where they are, and when the next gift comes.</summary>
public class NPCItemViewModel : ViewModelBehavior
{
    private ProductLockReason lockReason;
    private IProductTemplate? product;

    public Image Icon = null!;
    public Text Name = null!, CountAllTxt = null!, CountInParkTxt = null!, CountInLoungeTxt = null!, CooldownTxt = null!;

    /// <summary>One of the two is there: the player has some of them, or none.</summary>
    public SceneObject AllCountObject = null!, Locked = null!;

    public VONPCTemplate? Template
    {
        get;
        set
        {
            // Refreshes even if the same sort is set again, so NPCWindow can bring cards up to
            // date by showing its list anew.
            field = value;
            Refresh();
        }
    }

    [Operation]
    public void OnItemClicked()
    {
        // Refresh sets a reason other than None just when it has found a product, so product isn't
        // null here.
        if (lockReason != ProductLockReason.None) Services.GetService<IProductManager>().ShowLockReason(lockReason, product!);
    }

    public void Refresh()
    {
        Object.ActiveSelf = Template is not null;
        // Reset first, so that a card used for another sort doesn't keep the reason of the one
        // before.
        lockReason = ProductLockReason.None;
        if (Template is null) return;

        var products = Services.GetService<IProductManager>();
        product = products.FindTemplate($"product_{Template.Id}");
        Icon.ShowIcon(product?.Skin);
        Name.Content = product?.Translation ?? "";
        var guests = Services.GetService<INPCManager>().GetNPCsByVariantId($"{Template.Id}");
        var inLounge = guests.Count(static guest => guest.Data.InLounge);
        CountAllTxt.Content = $"{guests.Count}x";
        CountInLoungeTxt.Content = inLounge.ToString(CultureInfo.CurrentCulture);
        // Whoever isn't in the lounge counts as in a park, whichever one it is. Three guests with
        // one in the lounge show as 3x, 1 and 2.
        CountInParkTxt.Content = (guests.Count - inLounge).ToString(CultureInfo.CurrentCulture);
        (AllCountObject.ActiveSelf, Locked.ActiveSelf, Icon.Alpha) = (guests.Count > 0, guests.Count == 0, guests.Count > 0 ? 1 : 0.4f);
        // A lock matters just for a sort of which the player has nobody.
        if (guests.Count == 0 && product is not null) lockReason = products.GetLockReason(product);
        ShowGifts(guests);
        if (guests.Count > 0) StartTimer(1);
        else StopTimer();
    }

    protected override void Init()
    {
        base.Init();
        ListenTo<NPCChangedMessage>(_ => Refresh());
        if (Template is not null) Refresh();
    }

    protected override void OnTimerTick()
    {
        // The card may have lost its sort while the timer was still running.
        if (Template is not null) ShowGifts(Services.GetService<INPCManager>().GetNPCsByVariantId($"{Template.Id}"));
    }

    /// <summary>How many have a gift, or else when the first one will have.</summary>
    private void ShowGifts(List<NPCDataProvider> guests)
    {
        var ready = guests.Count(static guest => guest.HasGift);
        // Guests without a cooldown are skipped, and the result is null if there is none with one.
        var next = guests.Min(static guest => guest.Data.RewardCooldown?.GetRemainingSeconds());
        // With three guests and one gift ready this reads "1 / 3". With none ready and 40 and 90
        // seconds to go, it shows the time for 40.
        CooldownTxt.Content = ready > 0 ? $"{ready} / {guests.Count}" : next is { } seconds ? DateUtils.timeSpanString(seconds) : "";
    }
}
