/*
 * Fills a popup with one entry for each statistic of a species. ProcessData cuts the species out
 * of the product id and builds from it the names under which a statistic may be counted. The
 * player's own counts are summed over these names, while the comparison with others comes from the
 * first result that bears one of them.
 */
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Features.Animals.Census;

/// <summary>Shows what the player has done with one species, and how many others have done less.</summary>
public class AnimalStatisticPopUp : AbstractNotification<AnimalStatisticPopUpData>
{
    private const string Prefix = "product_animal_";

    private static readonly string[] Suffixes =
        ["bred", "built", "freed", "fed", "free_fed", "normal_fed", "premium_fed", "care", "play", "food", "converted"];

    public ListConfig Config = null!;
    public ProductImage Picture = null!;

    protected override void ProcessData(AnimalStatisticPopUpData data)
    {
        var id = $"{data.AnimalTemplate.Id}";
        // Cuts by length alone: "product_animal_lion" gives "lion", and an id no longer than the
        // prefix gives an empty species.
        var species = id.Length > Prefix.Length ? id[Prefix.Length..] : "";
        Frame.Title = data.AnimalTemplate.Translation + Loca.Get("statistics_animal_popup_title");
        Picture.Product = data.AnimalTemplate;
        var statistics = Services.GetService<IStatistics>();
        Config.Show(Suffixes.Index(), (StatisticsEntry entry, (int Index, string Suffix) row) =>
        {
            var key = $"animal_{species}_{row.Suffix}";
            // Needs and products are counted under names of their own.
            string[] names = [key, $"specific_animal_need_{key}", $"product_{key}"];
            // For "lion" and "fed" the names are "animal_lion_fed",
            // "specific_animal_need_animal_lion_fed" and "product_animal_lion_fed". Without a
            // result for any of them the entry shows 0 percent, and only exactly 100 earns the
            // crown.
            var percent = Statistics.SpecificAnimalsStatistics.Find(result => names.Contains(result.statistic_key))?.percent ?? 0;
            entry.UpdateComponent(
                $"statistics_{row.Suffix}", names.Sum(statistics.GetRankedCount), percent, crown: percent == 100, row.Index, id);
        });
    }
}
