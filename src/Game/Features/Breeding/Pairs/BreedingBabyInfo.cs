/*
 * Sums up a chosen pair for BreedingWindow, which calls Show after each change of its choice. Show
 * fills in the texts, the price and the list of possible colours, or hides the whole panel while
 * something is missing. It keeps the pair in two fields, from which the info button later builds
 * the popup with the full list of colours. The other button explains the breeding chain and needs
 * no pair.
 */
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Economy.Modifiers;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Breeding;
using Halvorn.Fennic.Rules.Modifiers;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Features.Breeding.Pairs;

/// <summary>What to expect of a pair: how likely young ones are, how they may look, how long they take and what that costs.</summary>
public sealed class BreedingBabyInfo : ViewModelBehavior
{
    /// <summary>
    /// The last complete pair. A Show that only hides the panel leaves them as they were.
    /// </summary>
    private AnimalDataProvider father = null!, mother = null!;

    public Text BreedingDuration = null!, ChanceText = null!, TextBreedingChain = null!;
    public PriceDisplayConfig Price = null!;
    public SwipeListConfig ListConfig = null!;
    public SceneObject InfoButton = null!;
    public LevelBadge LevelBadge = null!;

    /// <summary>Hidden until both are chosen.</summary>
    public void Show(AnimalDataProvider? mother, AnimalDataProvider? father, EnclosureDataProvider? home)
    {
        // The home is needed too, since its bonuses count towards the chance.
        Object.ActiveSelf = mother is not null && father is not null && home is not null;
        if (mother is null || father is null || home is null) return;

        (this.mother, this.father) = (mother, father);
        // Relies on both parents being of one species: it is read from the mother here, but from
        // the father for the colours and from the male for the price that BreedingStartRequest
        // charges.
        var species = mother.Template;
        var chance = IBreedingManager.Current!.GetBreedingChanceWithAllBoni(species, home).Total;
        ChanceText.Content = Loca.Get("breeding_window_chance", "chance", $"{chance}");
        LevelBadge.Level = Offspring.LevelOf(father.Data.Level, mother.Data.Level, Const.Get("max_animal_level"));
        // The duration is shown after the player's modifiers have lowered it, the price below as
        // the template has it.
        BreedingDuration.Content = DateUtils.timeSpanString(ModifierProvider.Current.Lowered(Perk.BreedingTime, species.BreedingDuration));
        Price.Price = species.BreedingPrice;
        // Without variants there is only the plain colour, and nothing for the popup to compare.
        InfoButton.ActiveSelf = species.Variants.Count > 0;
        TextBreedingChain.Content =
            $"{ServiceLocator.GetService<IStatistics>().GetStatValue(species.Id + StatisticTypes.TYPE_ANIMAL_SHINY_CHAIN):0}";
        // Colours with a chance of 0 are dropped here, while the popup behind the info button
        // lists them as well. The last function empties a cell that has no colour to show.
        ListConfig.Show(
            BreedingChanceDescriptionData.Of(father, mother).Where(static colour => colour.EffectiveChance > 0),
            static (BreedingBabyView cell, BreedingChanceDescriptionData colour) => cell.SetData(colour),
            static cell => cell.SetData(null));
    }

    [Operation]
    public void OnInfoButtonClicked() => Bus.Show(new ShowPopupMessage(
        this, typeof(BreedingChanceDescriptionNotification), null, new BreedingChanceDescriptionNotificationData(father, mother)
        {
            Title = Loca.Get("breeding_chance_description_title_breeding"),
        }));

    [Operation]
    public void OnBreedChainInfoButtonClicked() => Bus.Show(new ShowPopupMessage(
        this, typeof(StandardNotification), null, new StandardNotificationData(checkForSufficientBalance: true)
        {
            Title = Loca.Get("breed_chain_popup_title"), Content = Loca.Get("breed_chain_popup_text"), Icon = "icon_ribbon_shiny",
            AdditionalFlags = PopupFlag.StackPopup,
        }));
}
