using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Modifiers;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Needs;
using Halvorn.Fennic.Ui.ParkTexts;
using SkiaSharp;

namespace Halvorn.Fennic.Features.Needs.Commands;

/// <summary>Gives the player what looking after animals has brought, and tells him of its bonuses.</summary>
internal static class Rewarding
{
    private static IMessageBus Bus => ServiceLocator.GetService<IMessageBus>();

    /// <summary>He has met a need of all animals in an enclosure himself.</summary>
    public static void Complete(object sender, EnclosureDataProvider enclosure, NeedType need, PriceOptionType option)
    {
        var home = new Home(enclosure);
        var deed = home.Deed(need, option);
        var reward = deed.Reward(ModifierProvider.Current);
        // Food names all events in one figure.
        foreach (var text in BonusTexts(reward, reward.EventPercent + (need == NeedType.Food ? reward.GuildPercent : 0)))
            Bus.Publish(new ShowStaticMessageMessage(sender, text, SKColors.White, enclosure.Owner.Spatial.CenterCell));
        home.ModuleOf(need)?.ResetNeed();
        Credit(deed, reward.Total);
    }

    /// <summary>He has met a need of a patient himself.</summary>
    /// <param name="secondsAgo">The server takes it for done that much earlier.</param>
    public static void Complete(object sender, AnimalDataProvider patient, NeedType need, PriceOptionType option, int secondsAgo = 0)
    {
        patient.IsHandlingNeed = false;
        var deed = Home.Around(patient).Deed(need, option, patient);
        var reward = deed.Reward(ModifierProvider.Current);
        foreach (var text in BonusTexts(reward, reward.EventPercent))
            Bus.Publish(new ShowScrollingMessageMessage(sender, text, SKColors.White, patient.Owner.Spatial.CenterCell));
        patient.GetNeedModuleByNeedType(need)?.ResetNeed((patient.Template.NeedOf(need)?.Duration ?? 0) - secondsAgo);
        patient.Treat(need);
        Credit(deed, reward.Total);
    }

    /// <summary>He has paid to skip the work, which brings no bonus.</summary>
    public static void Skip(Home home, NeedType need, AnimalDataProvider? patient = null)
    {
        var deed = home.Deed(need, CareDeed.OptionAtOnce(need.Key), patient);
        Credit(deed, deed.PlainXp);
    }

    private static void Credit(CareDeed deed, int xp)
    {
        var park = ServiceLocator.GetService<IInstanceManager>().Own.ParkManager.ParkData!;
        ServiceLocator.GetService<IStatistics>().Raise(deed.Counted($"{park.TemplateId}"));
        ServiceLocator.GetService<IUserLevelProvider>().GrantXp(xp);
    }

    private static IEnumerable<string> BonusTexts(CareReward reward, int eventPercent)
    {
        if (reward.GuildPercent > 0) yield return Loca.Get("collect_xp_guild_event_bonus", "bonus", $"{reward.GuildPercent}");
        if (reward.OfEvent > 0 && eventPercent > 0) yield return Loca.Get("collect_xp_event_bonus", "bonus", $"{eventPercent}");
        if (reward.ParkPercent is { } percent) yield return Loca.Get("collect_xp_park_bonus", "bonus", StringUtils.FormatPercent(percent));
        if (reward.OfPremium > 0) yield return Loca.Get("collect_xp_pma_bonus", "bonus", StringUtils.FormatPercent(reward.PremiumPercent));
    }
}
