/*
 * Takes a building or a lair to its next stage in two steps. StartUpgrade takes the price and adds
 * an Upgrade with the time when it is due; FinishUpgrade sets the new stage once that time has
 * come, and for a building enlarges the till. BuyAccelerateUpgrade may come between them and only
 * moves the due time, so FinishUpgrade is still needed after it. The commands turn the client's
 * type and id into a thing and its stages through Find, and the two later ones go through
 * FindRunning, which also demands that the named upgrade is under way.
 */
using Halvorn.Fennic.Rules.Construction;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Rules.Upgrades;
using Halvorn.Fennic.Server.Features.Buildings;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Enclosures.Objects;
using Halvorn.Fennic.Server.Features.Levels;
using Halvorn.Fennic.Server.Features.Modifiers;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Statistics;

namespace Halvorn.Fennic.Server.Features.Upgrades;

/// <summary>Raises buildings and lairs to their next stage.</summary>
internal sealed class Upgrading(BuildingKind buildings, EnclosureObjectKind lairs, Payments payments, PlayerModifiers modifiers) : IFeature
{
    [Command]
    public void StartUpgrade(Player player, string instanceId, string upgradeId, string upgradeTargetType, Price pricePayed)
    {
        var (thing, stages) = Find(player, upgradeTargetType, instanceId);
        // This is the time of the building's own construction; that of an upgrade lies in its
        // Upgrade entry. A lair passes this check and the next, as both patterns match only a
        // Building.
        if (thing is Building { CompletionTime: not null }) throw new Refusal("It is still being built.");
        if (thing is Building { TicketOfficeInfo: not null } && player.Park.State.Type == ParkType.Rehab)
            throw new Refusal("Nobody pays to see patients.");
        var next = Stages.Next(stages, thing.UpgradeStage, underWay: UpgradeTemplate.Running(thing, stages) is not null);
        // Without a next stage the left side is null, which differs from the id sent, so the code
        // below can rely on next being there.
        if (next?.Id != upgradeId) throw new Refusal($"\"{upgradeId}\" is not its next stage.");
        if (!Stages.IsOpen(next, player.Get<Experience>().Level)) throw new Refusal("The level is too low.", PaymentFailure.Level);

        var active = modifiers.For(player);
        // The discount for a building depends on its type, while one discount serves all lairs.
        var discount = thing is Building ? active.BuildingUpgrade(buildings[thing.TemplateId].BuildingType) : active.LairUpgrade;
        // Payment comes before the upgrade is added, so nothing is started if it is refused.
        payments.TakeAgreed(player, new BalancePrice(next.Row.Price).Less(discount), pricePayed);
        thing.Upgrades.Add(new Upgrade { UpgradeId = next.Id, CompletionTime = player.Now + next.Duration });
        player.Get<PlayerStatistics>().Raise(Tallies.UpgradeStarted());
    }

    [Command]
    public void BuyAccelerateUpgrade(Player player, string instanceId, string upgradeId, string upgradeTargetType, Price pricePayed)
    {
        var (_, upgrade, stage) = FindRunning(player, upgradeTargetType, instanceId, upgradeId);
        // An upgrade without a due time counts as having its whole duration left. Both times are
        // cut to whole seconds before they are subtracted: due at 10.9 s and now at 0.2 s leaves
        // 10.
        var left = (upgrade.CompletionTime ?? player.Now + stage.Duration).ToUnixTimeSeconds() - player.Now.ToUnixTimeSeconds();
        var hour = payments.GetBuyOption(Stages.BuyOption);
        payments.TakeAgreed(player, new BalancePrice(BuildTimes.PriceToFinish(hour.Amount, left), hour.Currency), pricePayed);
        // Neither the stage nor Finished changes here; the client has to send FinishUpgrade for
        // that.
        upgrade.CompletionTime = player.Now;
    }

    [Command]
    public void FinishUpgrade(Player player, string instanceId, string upgradeId, string upgradeTargetType)
    {
        var (thing, upgrade, stage) = FindRunning(player, upgradeTargetType, instanceId, upgradeId);
        // An upgrade that has no due time is refused just like one whose time has not come.
        if (upgrade.CompletionTime is not { } due || !player.HasCome(due)) throw new Refusal("It is still being upgraded.");

        (upgrade.Finished, thing.UpgradeStage) = (true, stage.Stage);
        player.Get<PlayerStatistics>().Raise(Tallies.Upgraded(stage.Id));
        if (thing is not Building building) return;

        // The bonus is added to what the till holds already, so stages add up: bonuses of 50 and
        // then 70 raise the limit by 120. A building without a store or a ticket office skips that
        // line.
        building.StoreInfo?.MoneyCap += stage.Row.Bonus;
        building.TicketOfficeInfo?.MaxMoney += stage.Row.Bonus;
        player.Get<PlayerStatistics>().Raise(Tallies.BuildingUpgraded(buildings[thing.TemplateId].BuildingType, player.Park.State.TemplateId));
    }

    [Texts]
    public IEnumerable<Text> GetTexts()
    {
        // Only the stages of buildings get texts here, and the number shown is the same Bonus that
        // FinishUpgrade adds.
        foreach (var stage in buildings.Templates.SelectMany(building => building.Stages))
        {
            yield return new($"{stage.Id}_name", $"Stage {stage.Stage}", $"Stufe {stage.Stage}");
            yield return new(
                $"{stage.Id}_description",
                $"The till holds {stage.Row.Bonus} more coins.", $"In die Kasse passen {stage.Row.Bonus} Münzen mehr.");
        }
    }

    /// <summary>
    /// A building's stages come ready from its template, those of a lair are put together from its
    /// template id and upgrades. An unknown type ends in the same refusal as an unknown id.
    /// </summary>
    private (IUpgraded Thing, List<UpgradeTemplate> Stages) Find(Player player, string type, string id)
    {
        if (type == Stages.OfBuilding && player.Park.BuildingWith(id) is { } building)
            return (building, buildings[building.TemplateId].Stages);
        if (type == Stages.OfLair && player.Park.EnclosureObjects.Find(thing => thing.Id == id) is { } lair)
            return (lair, UpgradeTemplate.AllOf(lair.TemplateId, lairs[lair.TemplateId].Upgrades));
        throw new Refusal($"There is no {type} \"{id}\" to upgrade.");
    }

    private (IUpgraded Thing, Upgrade Upgrade, UpgradeTemplate Stage) FindRunning(Player player, string type, string id, string upgradeId)
    {
        var (thing, stages) = Find(player, type, id);
        // The pattern fails when nothing is running, so that case and a different upgrade id both
        // lead to the refusal.
        return UpgradeTemplate.Running(thing, stages) is var (upgrade, stage) && stage.Id == upgradeId
            ? (thing, upgrade, stage) : throw new Refusal($"\"{upgradeId}\" is not under way there.");
    }
}
