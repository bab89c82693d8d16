/*
 * Fills the page of one tier each time TierTemplate is set. Refresh hides the page if there is
 * none, otherwise it lists the bonuses and the options, then lets ShowConversion decide whether
 * the options or a single conversion offer is seen. Rows get their content as ExtensionWrapper
 * objects built by Offer, which compares the tier with the player's present one.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Guidance.Tips;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Kit.Lists;

namespace Halvorn.Fennic.Progress.PremiumAccount.Tiers;

/// <summary>All about one tier: what it brings, what of that lower ones lack, and for how long it can be bought.</summary>
public sealed class ExtendPremiumAccountViewModel : ViewModelBehavior
{
    public SwipeListConfig BonusList = null!;
    public ListConfig ExtendOptionList = null!;
    public SceneObject RecommendedImage = null!;
    public Text ExtendDescription = null!;

    /// <summary>Offers to turn the rest of another tier into days of this one.</summary>
    public SceneObject DiscountExtend = null!;
    public Text RemainingDays = null!;
    public Image ConvertBackground = null!;
    public PremiumAccountTierTemplateViewModel ConvertModel = null!;

    /// <summary>Without one, the page is hidden.</summary>
    public IPremiumAccountTierTemplate? TierTemplate
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

    private IPremiumAccountManager Manager => Services.GetService<IPremiumAccountManager>();
    private IPremiumAccountLevelManager Levels => Manager.GetLevelManager();

    [Operation]
    public void ShowHelp() => Bus.Publish(new ShowTipMessage(this, "tip_pma_areas_new"));

    private void Refresh()
    {
        Object.ActiveSelf = TierTemplate is not null;
        if (TierTemplate is not { } tier) return;

        // Marks the highest tier that the player can have at present, not the highest there is.
        RecommendedImage.ActiveSelf = tier == Levels.GetHighestPossibleTier();
        ShowBonuses(tier);
        var warehouse = Services.GetService<IProductManager>().GetWarehouse();
        // An option goes by voucher as soon as the warehouse holds at least one of its product.
        ExtendOptionList.Show(
            tier.ExtendData.Select(option => Offer(tier, option.Days, warehouse.GetProductCount(option.ProductId) > 0)),
            static (PremiumAccountTierTemplateViewModel row, ExtensionWrapper option) => row.ExtendOption = option);
        ShowConversion(tier);
    }

    private void ShowBonuses(IPremiumAccountTierTemplate tier)
    {
        var bonuses = Manager.GetBonusManager();
        // The tier to compare with is the one found for the level just under this tier's first. If
        // there is none, nothing is marked as new.
        var below = Levels.GetTierTemplateByLevel(tier.MinLevel - 1) is { } lower ? bonuses.GetBonusOfTier(lower.Id) : null;
        BonusList.Show(bonuses.GetBonusOfTier(tier.Id), (PremiumAccountBonusViewModel row, IPremiumAccountBonus bonus) =>
        {
            row.Bonus = bonus;
            row.New?.ActiveSelf = below is not null && !below.Contains(bonus);
            var needed = bonuses.GetNeededLevel(bonus);
            // The level is shown only while it is still ahead: a bonus from level 5 shows 5 to an
            // account on level 4, and nothing from level 5 on.
            row.NeededLevel = needed > Manager.GetPremiumAccount().CurrentLevel ? needed : null;
        });
    }

    private void ShowConversion(IPremiumAccountTierTemplate tier)
    {
        var (current, days) = (Levels.GetCurrentTier(), Manager.GetConvertedExtraDays(tier));
        // There must be whole days to gain, and the present tier must stand lower in the order
        // than this one.
        var converts = days > 0 && Levels.GetOrderForTemplate(current) < Levels.GetOrderForTemplate(tier);
        (ExtendOptionList.Object.ActiveSelf, DiscountExtend.ActiveSelf) = (!converts, converts);
        ExtendDescription.Content = converts
            ? Loca.Get("extend_premium_account_viewmodel_choose_utilized_discount", "currentTier", current!.Name, "choosenTier", tier.Name)
            : Loca.Get("extend_premium_account_viewmodel_choose");
        if (!converts) return;
        RemainingDays.Content = Loca.Count("pma_tier_template_days", Manager.GetRemainingDays());
        ConvertBackground.ShowKey(Levels.GetOrderForTemplate(current));
        // The conversion is offered with the longest option only, and for diamonds even if there
        // is a voucher. Offer leaves the extra days at 0 and sees an upgrade, so both values are
        // set here.
        ConvertModel.ExtendOption = Offer(tier, tier.ExtendData.Max(static option => option.Days), useProduct: false) with
        {
            IsExtension = true, ExtraDays = days,
        };
    }

    private ExtensionWrapper Offer(IPremiumAccountTierTemplate tier, int days, bool useProduct)
    {
        var current = Levels.GetCurrentTier();
        // Without a present tier the comparisons with null are all false, so the option is neither
        // extension, downgrade nor upgrade.
        return new(tier, days, useProduct, tier.Id == current?.Id, tier.MinLevel < current?.MinLevel, tier.MinLevel > current?.MinLevel, 0);
    }
}
