using Halvorn.Core.Service;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Progress.Events;
using Halvorn.Fennic.Progress.PremiumAccount;
using Halvorn.Fennic.Rules.Modifiers;

namespace Halvorn.Fennic.Economy.Modifiers;

/// <summary>The one place that a feature asks what events and the premium account do to its prices, experience and times.</summary>
public static class ModifierProvider
{
    /// <summary>What holds now in the park on screen. It is gathered anew each time: don't keep it, and don't ask every frame.</summary>
    public static ActiveModifiers Current => new([
        .. CurrentEvents.SelectMany(static running => running.Template?.GetModifiers(running.Active) ?? []),
        .. CurrentEvents.Where(static running => running.Active).Select(static running => new RunningEvent(running.EventId)),
        .. ServiceLocator.GetService<IPremiumAccountBonusManager>().GetActiveBoniOfType<IPremiumAccountBonus>()
            .Select(static bonus => bonus.Modifier).OfType<Modifier>(),
    ]);

    /// <summary>One whose time is over counts no longer, even if nobody has removed it yet: the server sees it so.</summary>
    private static IEnumerable<IUserEvent> CurrentEvents => ServiceLocator.GetService<IEventManager>().CurrentEvents
        .Where(static running => running.Template?.RemoveDate is not { } removed || removed > EpochTime.NOW());

    /// <summary>The price with the discount that <see cref="Current"/> has named, if any.</summary>
    public static T Less<T>(this T price, int? percent) where T : IBasePrice => percent is { } share ? (T)price.Clone(share) : price;
}
