using System.Collections;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Social.Guilds;
using Halvorn.Fennic.Social.Guilds.Contests;
using Halvorn.Fennic.Social.Guilds.Founding;

namespace Halvorn.Fennic.Debug.Pages.Testing;

/// <summary>
/// Fills a contest: it founds one guild after the other, and each enters and gives some animals. Before each, the player is asked whether he
/// leaves the last one.
/// </summary>
internal sealed class GuildContestTest
{
    private const int Guilds = 100, MostAnimals = 9;
    private const float Pause = 2;

    private static IMessageBus Bus => ServiceLocator.GetService<IMessageBus>();
    private static IGuildManager Manager => ServiceLocator.GetService<IGuildManager>();
    private static IPaymentManager Payments => ServiceLocator.GetService<IPaymentManager>();

    /// <summary>It ends early if a guild can't be founded.</summary>
    public IEnumerator Run()
    {
        var refused = false;
        using var refusal = Bus.Subscribe<GuildCreationFailedMessage>(_ => refused = true);
        for (var i = 0; i < Guilds; i++)
        {
            if (Manager is { Guild: not null, UserMember: { } member })
            {
                Manager.GetMemberManager().DeleteMember(member.Id);
                Log.Info("Gilde verlassen.");
            }
            yield return Wait.Until(static () => Manager.Guild is null);

            Log.Info("Gilde Beigetreten");
            if (!Payments.ExecuteRequest(new CreateGuildRequest($"Testers {i}", "DE", Currency.Premium))) yield break;
            yield return Wait.Until(() => refused || Manager.Guild is not null);
            if (refused) yield break;

            var entered = false;
            using (Bus.Subscribe<GuildContestForParticipationReceivedMessage>(message => entered = entered || Enter(message.Contests)))
            {
                Manager.GetContestManager().RefreshAllActiveContests();
                yield return Wait.Until(() => entered);
            }
            yield return Wait.Seconds(Pause);
            Log.Info($"Eine Gilde wurde erstellt{new string('!', 11)}");
        }
        Log.Info($"Gilden Erstellen FERTIG{new string('!', 42)}");
    }

    /// <returns>False if there is no contest.</returns>
    private static bool Enter(IReadOnlyList<IGuildContest> contests)
    {
        Log.Info("Versuche Gilden Contests bekommen");
        if (contests is not [AnimalContest contest, ..]) return false;

        Manager.GetContestManager().ParticipateInContest($"{contest.Id}");
        Log.Info("Gilden Contests bekommen");
        var price = contest.Product.GetExtensionData<IShopItem>()!.Price!;
        Payments.ExecuteRequest(new DonateToContestCommand(contest, new Dictionary<MongoId, int>(), price, Dice.Shared.Next(1, MostAnimals + 1)));
        return true;
    }
}
