/*
 * Lets players collect event currency from decorations and pay to start them again. The state is
 * the decoration's EventCurrencyDropTime: a time means that a drop is due then, null that nothing
 * more comes until it is charged. Both commands begin with Find, which gets the decoration, its
 * template and the joined event.
 */
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Server.Features.Decorations;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Modifiers;
using Halvorn.Fennic.Server.Features.Parks;
using Drops = Halvorn.Fennic.Rules.Events.EventDrops;

namespace Halvorn.Fennic.Server.Features.Events;

/// <summary>Gives players the currency that the decorations of an event drop.</summary>
internal sealed class EventDrops(PlayerEvents events, DecorationKind decorations, Payments payments, PlayerModifiers modifiers) : IFeature
{
    [Command]
    public void CollectEventDeco(Player player, string instanceId)
    {
        var (decoration, template) = Find(player, instanceId);
        // Null and a time that hasn't come are refused alike.
        if (decoration.EventCurrencyDropTime is not { } due || !player.HasCome(due)) throw new Refusal($"{template.Id} has nothing to give yet.");
        payments.Give(player, template.DropAmount, Currency.Event);
        // Without a further wait the time becomes null, and that is the state ChargeEventDeco asks
        // for.
        decoration.EventCurrencyDropTime = Drops.NextWait(template.Event, template.DropDuration, modifiers.For(player)) is { } wait
            ? player.Now.AddSeconds(wait) : null;
    }

    /// <summary>One that has given all that it had gives again.</summary>
    [Command]
    public void ChargeEventDeco(Player player, string instanceId, Price pricePayed)
    {
        var (decoration, template) = Find(player, instanceId);
        // A decoration that still has a drop ahead can't be charged, so a paid charge never
        // replaces a waiting one.
        if (decoration.EventCurrencyDropTime is not null || !modifiers.For(player).IsRunning(template.Event))
            throw new Refusal($"{template.Id} can't be charged.");
        payments.TakeAgreed(player, decorations.ChargePrice, pricePayed);
        decoration.EventCurrencyDropTime = player.Now.AddSeconds(template.DropDuration);
    }

    /// <summary>
    /// The joined event isn't returned, but asking for it here puts both commands through the same
    /// call.
    /// </summary>
    private (Decoration Decoration, DecorationRow Template) Find(Player player, string id)
    {
        var decoration = player.Park.One<Decoration>(id) ?? throw new Refusal($"There is no decoration \"{id}\" in the park.");
        var template = decorations[decoration.TemplateId];
        events.Joined(player, template.Event);
        return (decoration, template);
    }
}
