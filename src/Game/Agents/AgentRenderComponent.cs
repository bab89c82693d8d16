/*
 * Advances the park's agents in each frame and fits out their figures when these are built.
 * CreateEntityComponent enters a component in the agents list, and CustomizeTemplate ties the
 * figure to the entity's modules, among them the controller that UpdateAgents reads later.
 * OnUpdate calls UpdateAgents only after a CompleteParkHandledMessage has come, and stops again
 * when the app is de-initialized. Agents that were advanced go into the throng, which gives its
 * advice once the loop is over.
 */
using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Engine.Modelling;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Avatars;
using Halvorn.Fennic.Agents.Visitors;
using Halvorn.Fennic.Park.Definitions;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Rendering;
using Halvorn.Fennic.Rendering.Entities;
using Halvorn.Fennic.Rendering.Factories;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Ui.Kit.Entities;

namespace Halvorn.Fennic.Agents;

/// <summary>Shows everybody who walks about in the park, people and animals, and lets them act in each frame.</summary>
public sealed class AgentRenderComponent : PartsRenderComponent, IActorFactoryConfig
{
    private readonly Throng throng = new();
    private readonly List<AgentEntityComponent> agents = [];
    private bool appInitialized;
    /// <summary>
    /// Kept from the last update that found a main camera. Until there has been one it is null, and
    /// ShouldCull gets that null.
    /// </summary>
    private Frustum? planes;

    /// <summary>How fast the particles around an agent move, as a factor.</summary>
    public enum ParticleSpeed
    {
        Standard = 1,
        Deselected = 3,
    }

    public static AgentRenderComponent Instance { get; private set; } = null!;

    /// <summary>What the colours of visitors are drawn from. None of the lists may be empty.</summary>
    public List<Paint> HairColors { get; set; } = [];
    public List<Paint> SkinColors { get; set; } = [];
    public List<Paint> EyeColors { get; set; } = [];
    public List<Paint> ShirtColors { get; set; } = [];
    public List<Paint> TrousersColors { get; set; } = [];
    public List<Paint> ShoeColors { get; set; } = [];
    public List<Paint> MiscColors { get; set; } = [];

    /// <summary>For flat parts of agents, which glow or are tinted. A scene may give them.</summary>
    public Material? AdditiveSpriteMaterial { get; set; }
    public Material? ColoredSpriteMaterial { get; set; }

    protected override string LayerName => SilentEntityManager.LAYER_AGENT;

    public void UpdateAgents(float dtime)
    {
        if (World.System<RenderStage>().MainCamera is { } camera) planes = camera.Frustum;
        agents.RemoveAll(static shown => shown.Destroyed);
        // Runs by index because advancing an agent may lead to a new entity component: the list
        // then grows during the loop, at which a foreach would throw.
        for (var i = 0; i < agents.Count; i++)
        {
            // Whoever is skipped here is neither advanced nor counted in the throng for this
            // frame.
            if (agents[i] is not { GameEntity.CurrentState: GameEntityState.Default, AgentModule: { } agent } || agent.ShouldCull(planes))
                continue;
            agent.Advance(dtime);
            // The position is read after Advance, and an agent whose figure isn't built yet has no
            // controller and stays out.
            if (agents[i].Motion is { } motion && agent.Controller is { } figure) throng.Add(motion, figure.AAC.Transform.Position);
        }
        throng.Advise();
    }

    protected override void Init()
    {
        base.Init();
        Instance = this;
        ComponentFactories["agent"] = new ObjectComponentFactory(this);
        ComponentFactories["avatar"] = new AvatarComponentFactory(this);
        ListenTo<CompleteParkHandledMessage>(_ => appInitialized = true);
    }

    protected override void OnDeInitializeApp()
    {
        base.OnDeInitializeApp();
        appInitialized = false;
    }

    protected override void OnUpdate(float seconds)
    {
        if (appInitialized) UpdateAgents(seconds);
        base.OnUpdate(seconds);
    }

    protected override GameEntityComponent CreateEntityComponent(GameEntity entity)
    {
        // The list holds the same object that is returned. It stays there until UpdateAgents finds
        // it destroyed.
        agents.Add(new AgentEntityComponent { GameEntity = entity });
        return agents[^1];
    }

    protected override void CustomizeTemplate(SceneObject instance, GameEntity entity, GameObjectComponentRef part)
    {
        base.CustomizeTemplate(instance, entity, part);
        if (entity.GetModule<ColorSchemeModule>() is { } colours && instance.FindBelow<ModelRenderer>() is { } model) Dye(model, colours);
        if (entity.GetModule<AvatarModule>() is { } avatar && instance.FindBelow<ModelRenderer>() is { } figure)
        {
            instance.Find<Figure>()?.Id = avatar.CreateFigure();
            // The material is copied first, so that the avatar's changes go into this figure's own
            // one.
            avatar.UpdateMaterial(figure.Material = figure.Material.Copy());
        }
        if (entity.GetModule<AgentModule>() is { } agent && instance.FindBelow<IAgentController>() is { } controller)
            (agent.Controller, controller.Entity) = (controller, entity);
        // A click on a crowd is meant for what is behind it.
        if (VisitorFactory.IsVisitor(entity)) instance.Find<Collider>()?.Enabled = false;
        if (entity.GetModule<AnimalDataProvider>() is { } animal) instance.Find<AnimalShiny>()?.IsShiny = animal.Data.IsShiny;
        // The module gets the same size as the figure, so the two agree. An entity with the stub
        // module keeps the scale of its template.
        if (entity.GetModule<VisitorMotionModule>() is { } motion && !entity.HasModule<TemplateNameProviderStubModule>())
            Enlarge(instance, motion.Size = ParkType.FigureSize());
    }

    private void Dye(ModelRenderer model, ColorSchemeModule colours)
    {
        if (colours.UseRandomColors)
        {
            (colours.HairColor, colours.SkinColor, colours.EyeColor) = (Draw(HairColors), Draw(SkinColors), Draw(EyeColors).Base);
            (colours.ShirtColor, colours.TrousersColor) = (Draw(ShirtColors), Draw(TrousersColors));
            (colours.ShoeColor, colours.MiscColor) = (Draw(ShoeColors), Draw(MiscColors));
        }
        // Assignment runs from right to left: the setter of ColorableMaterial writes the colours
        // into the fresh copy, and then the model gets it. Without the copy, models that share a
        // material would be dyed together.
        model.Material = colours.ColorableMaterial = model.Material.Copy();

        // For four paints Next gives 0 to 3. For an empty list it gives 0 too, and the indexer
        // throws.
        static VisitorColorCombination Draw(List<Paint> choice) => VisitorColorCombination.Of(choice[Dice.Shared.Next(choice.Count)]);
    }

    private static void Enlarge(SceneObject instance, float scale)
    {
        // Parts with an OverrideScaler get the reciprocal: at a scale of 1.25 their factor is 0.8,
        // and the two multiply to 1. A scale of 0 would make it infinite.
        instance.Transform.LocalScale = new Vector3(scale);
        foreach (var part in instance.FindAllBelow<OverrideScaler>()) part.SetScaleFactor(1 / scale);
    }
}
