/*
 * Drives a whole guild contest as one coroutine, pass by pass. Run leaves the present guild, pays
 * for a new one, asks for the active contests, enters the first and lets Give donate to it. The
 * answers come over the message bus: handlers set the locals refused and contest, and the waits
 * poll these or the managers. The refusal subscription lasts for the whole run, the one for
 * contests only until a pass has its contest.
 */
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
    private static IGuildContestManager Contests => Manager.GetContestManager();
    private static IPaymentManager Payments => ServiceLocator.GetService<IPaymentManager>();

    /// <summary>It ends early if a guild can't be founded.</summary>
    public IEnumerator Run()
    {
        // It is not reset between guilds, because the first refusal ends the run.
        var refused = false;
        using var refusal = Bus.Subscribe<GuildCreationFailedMessage>(_ => refused = true);
        for (var i = 0; i < Guilds; i++)
        {
            // On the first pass this is the guild that the player had before the test, later the
            // one from the pass before.
            if (Manager is { Guild: not null, UserMember: { } member })
            {
                Manager.GetMemberManager().DeleteMember(member.Id);
                Log.Info("Gilde verlassen.");
            }
            // A new guild is founded only once the old one is gone, however long that takes.
            // Otherwise the wait after the request would find the old guild and take it for the
            // new one.
            yield return Wait.Until(static () => Manager.Guild is null);

            Log.Info("Gilde Beigetreten");
            // The names run from "Testers 0" to "Testers 99". A request that isn't carried out
            // ends the run here, as no answer would follow.
            if (!Payments.ExecuteRequest(new CreateGuildRequest($"Testers {i}", "DE", Currency.Premium))) yield break;
            yield return Wait.Until(() => refused || Manager.Guild is not null);
            if (refused) yield break;

            AnimalContest? contest = null;
            // It has to listen before the refresh, or an answer that comes at once would be
            // missed. Later messages don't replace a contest already found, and one whose first
            // contest is of another kind leaves the wait going.
            using (Bus.Subscribe<GuildContestForParticipationReceivedMessage>(
                message => contest ??= message.Contests.FirstOrDefault() as AnimalContest))
            {
                Log.Info("Versuche Gilden Contests bekommen");
                Contests.RefreshAllActiveContests();
                yield return Wait.Until(() => contest is not null);
            }
            Contests.ParticipateInContest($"{contest!.Id}");
            // Before the game knows that the guild takes part, nobody may give anything.
            yield return Wait.Until(() => Contests.ActiveGuildContests?.Any(entered => entered.Id == contest.Id) == true);
            Log.Info("Gilden Contests bekommen");
            Give(contest);
            yield return Wait.Seconds(Pause);
            Log.Info($"Eine Gilde wurde erstellt{new string('!', 11)}");
        }
        Log.Info($"Gilden Erstellen FERTIG{new string('!', 42)}");
    }

    private static void Give(AnimalContest contest)
    {
        // The product needs shop data, or this throws.
        var price = contest.Product.GetExtensionData<IShopItem>()!.Price!;
        Payments.ExecuteRequest(new DonateToContestCommand(contest, new Dictionary<MongoId, int>(), price, Dice.Shared.Next(1, MostAnimals + 1)));
    }
}
