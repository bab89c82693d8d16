using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Park;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rendering.Effects;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Ui.Hud;
using Halvorn.Fennic.Ui.Kit.Places;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Stores.Tills;

/// <summary>Brings what the player takes out of a till to his balance.</summary>
internal static class Takings
{
    public const string Icon = "icon_currency_default", Sound = "collect_coin";

    /// <summary>From the coins of the till to those of the bonus, in canvas units.</summary>
    private static readonly Vector2 Beside = new(48, 12);

    /// <summary>The coins that can be taken. The server lets a till fall a little below nothing.</summary>
    public static int Whole(float money) => Math.Max(0, (int)money);

    /// <param name="building">Where they fly from.</param>
    /// <param name="coins">What he gets of the till.</param>
    /// <param name="bonus">What flies beside them.</param>
    public static void Credit(GameEntity building, int coins, int bonus = 0)
    {
        ServiceLocator.GetService<IBalanceProvider>().UpdateBalance(new BalanceChange(coins + bonus));
        ServiceLocator.GetService<IStatistics>().Raise(Tallies.TillEmptied());
        var from = WorldGUIUtils.World2UIPosition(building.Spatial.CenterCell.CenterWorldPos() + Vector3.UnitY, "UI_Ingame");
        Fly(coins, from);
        if (bonus > 0) Fly(bonus, from + Beside);
    }

    private static void Fly(int coins, Vector2 from)
    {
        var flight = new CollectEffect(
            IconUtils.GetIcon(Icon), from, BalanceWidget.DEFAULT_DROP_LOCATION, coins, playDrop: true, "DroppedResourceEffect");
        ServiceLocator.GetService<IMessageBus>().Publish(new EffectMessage(flight, flight));
    }
}
