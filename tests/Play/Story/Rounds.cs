using Halvorn.Core.Entities;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Features.Needs.Feeding;
using Halvorn.Fennic.Park;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Ui.Pins;
using Halvorn.Tests.Play.Needs;

namespace Halvorn.Tests.Play.Story;

/// <summary>What he does in his park before he thinks of new things: he sees to whatever calls.</summary>
internal sealed class Rounds(TestGame game)
{
    /// <summary>All others cost something, or only tell how long it takes.</summary>
    private static readonly PinBaseType[] Calls =
    [
        PinBaseType.StandardPin, PinBaseType.GreenPin, PinBaseType.CollectMoneyPin, PinBaseType.CollectXpPin, PinBaseType.CollectGiftPin,
        PinBaseType.WastePin, PinBaseType.WaterPlantPin, PinBaseType.FinishCleanDebrisPin,
    ];

    /// <summary>In coins.</summary>
    private const int Reserve = 1500;

    /// <summary>So many thirsty plants and pieces of litter he sees to in a park. A large one has hundreds.</summary>
    private const int MostChores = 15;

    /// <summary>Good food brings twice the experience. He buys it if he has so many times its price.</summary>
    private const int Trifle = 50;

    private readonly HashSet<(GameEntity, PinConfig)> answered = [];

    private int chores;

    public void Begin()
    {
        answered.Clear();
        chores = 0;
    }

    /// <summary>Pays for clearing away what lies about on his land, as long as he can afford it. Every thing takes a few visits.</summary>
    /// <returns>Whether he has found something.</returns>
    public bool ClearLand()
    {
        var mess = game.Service<IInstanceManager>().Own.EntityManager.GetEntitiesOfType(GameEntityTypeZaz.DEBRIS).Where(thing =>
            TestGame.PinOf(thing)?.Config is { PinBaseType: PinBaseType.RechargePin } pin && !answered.Contains((thing, pin))).ToList();
        if (mess is [] || game.Coins < Reserve) return false;
        LookFor(mess);
        // Of many pins only a few are seen.
        var next = mess.Find(game.CanClickPin) ?? mess[0];
        answered.Add((next, TestGame.PinOf(next)!.Config));
        if (!game.CanClickPin(next)) return true;

        game.ClickPin(next);
        game.Run(0.6);
        if (game.CanClick("Yes")) game.Answer("Yes");
        return true;
    }

    /// <returns>Whether something has called that he hasn't answered yet.</returns>
    public bool SeeToNext()
    {
        var calls = (from thing in game.Service<IInstanceManager>().Own.EntityManager.GetEntities()
                     let pin = TestGame.PinOf(thing)?.Config
                     where pin is not null && Calls.Contains(pin.PinBaseType) && !answered.Contains((thing, pin))
                         && !(IsChore(pin) && chores == MostChores)
                     select (Thing: thing, Pin: pin)).ToList();
        if (calls is []) return false;
        LookFor(calls.ConvertAll(static call => call.Thing));
        // Where pins lie over each other, the upper ones come first.
        var next = calls.Find(InReach) is { Thing: not null } found ? found : calls[0];
        answered.Add(next);
        if (IsChore(next.Pin)) chores++;
        if (!InReach(next)) return true;

        game.ClickPin(next.Thing);
        game.Run(0.5);
        if (game.CarePanel is FeedingWidget buckets)
            game.Take(buckets.ButtonNormal.Price.Amount * Trifle < game.Coins ? buckets.ButtonNormal : buckets.ButtonFree);
        if (next.Thing.HasModule<FeedingTroughModule>())
        {
            game.PointAt(next.Thing.Spatial.Middle());
            game.Until(() => game.CarePanel is null, "the trough is full");
        }
        else if (game.CarePanel is not null) game.FinishCare();
        return true;

        static bool IsChore(PinConfig pin) => pin.PinBaseType is PinBaseType.WastePin or PinBaseType.WaterPlantPin;

        bool InReach((GameEntity Thing, PinConfig Pin) call) => game.CanClickPin(call.Thing);
    }

    /// <summary>Unless he sees one of them already.</summary>
    private void LookFor(List<GameEntity> things)
    {
        if (things.Exists(game.CanClickPin)) return;
        game.LookAt(things[0].Spatial.CenterCell.X, things[0].Spatial.CenterCell.Y);
        // The view glides on for a moment.
        game.Run(0.5);
    }
}
