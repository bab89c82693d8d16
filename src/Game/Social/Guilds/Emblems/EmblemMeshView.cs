/*
 * Puts the guild's emblem as a texture onto a model in the park. Enabling gives the model its own
 * material, subscribes to changes of emblem and park, and paints once; each message paints again.
 * Disabling ends the subscriptions and puts the plain material back.
 */
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Park.Instances;

namespace Halvorn.Fennic.Social.Guilds.Emblems;

/// <summary>Paints the emblem of the guild whose member owns the park onto the model of its object.</summary>
public sealed class EmblemMeshView : Component
{
    private const string Slot = "_EmblemTex";

    private readonly List<MessageSubscriptionToken> tokens = [];
    private ModelRenderer model = null!;

    protected override void OnEnable()
    {
        model = Object.Find<ModelRenderer>()!;
        // A copy, because setting the slot on the shared plain material would change it for
        // whatever else uses it.
        model.Material = Material.Plain.Copy();
        var bus = ServiceLocator.GetService<IMessageBus>();
        tokens.Add(bus.Subscribe<GuildEmblemChangedMessage>(_ => RefreshMeshTexture()));
        tokens.Add(bus.Subscribe<ParkSwitchedMessage>(_ => RefreshMeshTexture()));
        RefreshMeshTexture();
    }

    protected override void OnDisable()
    {
        foreach (var token in tokens) token.Dispose();
        tokens.Clear();
        model.Material = Material.Plain;
    }

    private void RefreshMeshTexture()
    {
        if (ServiceLocator.GetService<IGuildManager>()?.GetEmblemManager() is not { } emblems) return;
        // Only the player's own park shows the emblem; elsewhere the slot is cleared.
        var emblem = ServiceLocator.GetService<IInstanceManager>().IsOwn ? emblems.Emblem : null;
        if (emblem is null) model.Material.Clear(Slot);
        else emblems.GetEmblemAsTexture(emblem, Show);
    }

    private void Show(Texture emblem)
    {
        // The texture may come frames after it was asked for. By then the object may be gone, or
        // disabled and back on the shared material, which mustn't be painted.
        if (this.Exists() && Object.Active) model.Material.Set(Slot, emblem);
    }
}
