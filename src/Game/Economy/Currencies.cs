using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Progress.Events;
using Halvorn.Fennic.Progress.Events.Hunts;
using Halvorn.Fennic.Rules.Economy;

namespace Halvorn.Fennic.Economy;

/// <summary>How players know the currencies.</summary>
public static class Currencies
{
    extension(Currency currency)
    {
        public string Key => $"{currency}".ToLowerInvariant();

        /// <summary>What is collected in an event looks as that event says, also where it is paid with.</summary>
        public string IconName => currency == Currency.Event
            && ServiceLocator.GetService<IEventManager>().GetActiveEventTemplate<ICurrencyCollectionEvent>() is { } hunt
                ? hunt.CurrencyIcon : $"icon_currency_{currency.Key}";

        public string DisplayName => Loca.Get($"currency_{currency.Key}");

        /// <summary>Such as "1 diamond" or "2,500 diamonds".</summary>
        public string Counted(long amount) =>
            $"{StringUtils.FormatNumber(amount)} {Loca.Get(amount == 1 ? $"currency_{currency.Key}_one" : $"currency_{currency.Key}")}";
    }
}
