using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Rendering.Terrain;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Tweening;
using Halvorn.Fennic.Agents;
using Halvorn.Fennic.Motion;
using Halvorn.Fennic.Park.Definitions;
using Halvorn.Fennic.Rendering.Animation;
using Halvorn.Fennic.Rendering.Animation.Events;
using Halvorn.Fennic.Rendering.Attachments;
using Halvorn.Fennic.Rendering.Grounds;
using Halvorn.Fennic.Rendering.VisualStates;
using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Rendering.Entities;

/// <content>How instances of templates become parts of an entity, and how they go back.</content>
public abstract partial class EntityRenderComponent
{
    /// <summary>The property by which a material is told how high the water stands.</summary>
    public const string WaterLevel = "_WaterLevel";

    /// <summary>The same for the ground that it stands on.</summary>
    public const string WaterHeight = "_WaterHeight";

    private const string VariantTarget = "materialVariantTarget", DynamicVariantTarget = "dynamicMaterialVariantTarget";

    /// <summary>Puts an instance of a template below an object, now or when its pack has been loaded.</summary>
    protected void TryToApplyTemplate(SceneObject place, string templateName, GameObjectComponentRef part, GameEntity entity)
    {
        var visual = visuals.GetValueOrDefault(entity);
        var build = visual?.Build;
        templates.Get(templateName, part.resourcePack, template =>
        {
            // Meanwhile it may have left or been built otherwise.
            if (place.Exists() && visual?.Build == build) ApplyTemplate(place, templateName, template, part, entity, visual);
        });
    }

    /// <summary>Makes a new instance what this entity needs.</summary>
    protected virtual void CustomizeTemplate(SceneObject instance, GameEntity entity, GameObjectComponentRef part)
    {
        Cast(instance, part);
        if (entity.GetModule<ISkinVariantNameProvider>() is { } skin) Dress(instance, entity, part, skin);
        if (entity.GetModule<AttachmentModule>() is { } attachments)
        {
            attachments.SetAnimationRepository(animations);
            attachments.InitAttachmentContollers(instance.FindAllBelow<AttachmentController>());
        }
        if (instance.Find<AutoAnimationController>() is not { } controller) return;
        entity.GetModule<AnimationModule>()?.Controller = controller;
        var clips = animations.GetAnimationResourceProvider(part.animationBundleId ?? part.skin);
        controller.Initialize(instance.FindBelow<IAnimationPlayer>()!, clips, new AnimationFilter());
        instance.Find<AnimationEventHandler>()?.Entity = entity;
    }

    /// <summary>Covers the parts of an instance that are tagged for the material of a variant.</summary>
    protected virtual void ApplyMaterial(SceneObject instance, Material material)
    {
        foreach (var model in Tagged(instance, VariantTarget)) model.Material = material;
    }

    /// <summary>An instance is about to go.</summary>
    protected virtual void PrepareRemoveVisual(SceneObject instance) { }

    private void ApplyTemplate(
        SceneObject place, string name, Template template, GameObjectComponentRef part, GameEntity entity, Visual? visual)
    {
        var instance = pool.GetPrefabInstance(name, template);
        instance.MoveTo(place, keepPlace: false);
        (instance.Transform.LocalPosition, instance.Transform.LocalRotation, instance.Transform.LocalScale) =
            (Vector3.Zero, Quaternion.Identity, Vector3.One);
        visual?.Instances.Add(instance);
        CustomizeTemplate(instance, entity, part);
        if (!part.ignorePrefabInstance && entity.Renderer is MeshRenderModule look) look.TemplateInstance = instance;
        instance.Find<VisualGameEntityBinding>()?.Bind(entity);
        AdjustOffsets(instance, entity);
        if (visual is not null)
        {
            ValidatePosition(entity, visual.Root);
            Settle(instance, entity);
        }
        foreach (var listener in entity.GetModules<IRenderListenerModule>()) listener.OnRendererInit();
    }

    /// <summary>Many things share a template. The definition says which one an instance is to show.</summary>
    private static void Cast(SceneObject instance, GameObjectComponentRef part)
    {
        if (instance.Find<FenceSection>() is { } fence) (fence.Skin, fence.Section) = (part.skin, instance.Parent!.Tag);
        if (instance.Find<Figure>() is not { } figure) return;
        (figure.Id, figure.Form) = (part.skin, part.form);
        if (figure.Creature is { } animal) instance.Find<AnimalMotion>()?.FitTo(figure.Id, animal.Size);
    }

    /// <summary>Lets a thing down onto the bed of a pond. Fences keep their level, and animals have their <see cref="Footing"/>.</summary>
    private void Settle(SceneObject instance, GameEntity entity)
    {
        var atSea = ParkType == ParkType.Ocean && entity.GetModule<IWaterLevelTransformListener>() is { NeedsWaterLevelTransform: true };
        if (atSea && entity.HasModule<IWaterLevelRenderer>()) TellWaterLevel(instance);
        if (instance.Find<Model>() is null) return;
        var place = instance.Transform.Position;
        var height = ParkHeights.GroundAt(place) is < 0 and var bed ? bed
            : atSea ? Ground.WaterLevel : instance.Parent!.Transform.Position.Y;
        if (height != place.Y) instance.Transform.Position = place with { Y = height };
    }

    /// <summary>Others who use the same material stand elsewhere.</summary>
    private static void TellWaterLevel(SceneObject instance)
    {
        foreach (var model in instance.FindAllBelow<ModelRenderer>())
        {
            if (!model.Material.Has(WaterLevel) || model.Material.Number(WaterLevel) == Ground.WaterLevel) continue;
            model.Material = model.Material.Copy();
            model.Material.Set(WaterLevel, Ground.WaterLevel);
        }
    }

    /// <summary>
    /// Figures know their rare colours themselves. On other models, the parts that are tagged for it get the material of the variant.
    /// </summary>
    private void Dress(SceneObject instance, GameEntity entity, GameObjectComponentRef part, ISkinVariantNameProvider skin)
    {
        if (instance.Find<Figure>() is { } figure) figure.Variant = skin.VariantId;
        else if (!string.IsNullOrEmpty(part.dynamicVariant))
            foreach (var model in Tagged(instance, DynamicVariantTarget))
                Order($"{model.Material.Name}_{part.dynamicVariant}", found => model.Material = found);
        else if (skin.VariantId is { } variant)
            Order(variant + (entity.Renderer as MeshRenderModule)?.CurrentState?.variantSuffix, found => ApplyMaterial(instance, found));

        void Order(string material, Action<Material> apply)
        {
            var (visual, build) = (visuals.GetValueOrDefault(entity), visuals.GetValueOrDefault(entity)?.Build);
            materials.Get(material, skin.ResourcePackName, found =>
            {
                if (instance.Exists() && visual?.Build == build) apply(found);
            });
        }
    }

    private static IEnumerable<ModelRenderer> Tagged(SceneObject instance, string tag) =>
        instance.FindAllBelow<ModelRenderer>().Where(model => model.Object.Tag == tag);

    /// <summary>Puts it back as it was made. Figures have moods and habits, and nobody takes them over.</summary>
    private void Release(SceneObject instance)
    {
        PrepareRemoveVisual(instance);
        instance.Find<VisualGameEntityBinding>()?.ClearEntity();
        if (instance.Find<AutoAnimationController>() is not null)
        {
            instance.Destroy();
            return;
        }
        instance.CancelTweens();
        foreach (var model in instance.FindAllBelow<Model>(hidden: true)) model.Restore();
        instance.Find<FenceSection>()?.Restore();
        pool.ReturnPrefabInstanceToPool(instance);
    }
}
