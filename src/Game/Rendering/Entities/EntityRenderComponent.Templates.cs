using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Tweening;
using Halvorn.Fennic.Agents;
using Halvorn.Fennic.Park.Definitions;
using Halvorn.Fennic.Rendering.Animation;
using Halvorn.Fennic.Rendering.Animation.Events;
using Halvorn.Fennic.Rendering.Attachments;
using Halvorn.Fennic.Rendering.VisualStates;

namespace Halvorn.Fennic.Rendering.Entities;

/// <content>How instances of templates become parts of an entity, and how they go back.</content>
public abstract partial class EntityRenderComponent
{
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
        if (entity.GetModule<ISkinVariantNameProvider>() is { } skin) Dress(instance, entity, part, skin);
        entity.GetModule<AttachmentModule>()?.InitAttachmentContollers(instance.FindAllBelow<AttachmentController>());
        if (instance.Find<AutoAnimationController>() is not { } controller) return;
        entity.GetModule<AnimationModule>()?.Controller = controller;
        var clips = animations.GetAnimationResourceProvider(part.animationBundleId ?? part.skin.Split('.')[0]);
        controller.Initialize(instance.FindBelow<IAnimationPlayer>()!, clips, new AnimationFilter());
        instance.Find<AnimationEventHandler>()?.Entity = entity;
    }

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
        foreach (var offset in instance.FindAllBelow<GameObjectOffset>()) offset.AdjustOffset(entity.Spatial, 0);
        Settle(instance);
        foreach (var listener in entity.GetModules<IRenderListenerModule>()) listener.OnRendererInit();
    }

    /// <summary>Lets a thing stand on the ground, or on the bed of a pond. Fences keep their level, and figures find theirs.</summary>
    private void Settle(SceneObject instance)
    {
        if (instance.Find<Model>() is null) return;
        var place = instance.Transform.Position;
        var height = World.System<RenderStage>().Ground?.HeightAt(place.X, place.Z) ?? 0;
        if (height != place.Y) instance.Transform.Position = place with { Y = height };
    }

    /// <summary>
    /// Figures know their rare colours themselves. On other models, the parts that are tagged for it get the material of the variant.
    /// </summary>
    private void Dress(SceneObject instance, GameEntity entity, GameObjectComponentRef part, ISkinVariantNameProvider skin)
    {
        if (instance.Find<Figure>() is { } figure) figure.Variant = skin.VariantId;
        else if (!string.IsNullOrEmpty(part.dynamicVariant))
            foreach (var model in Tagged("dynamicMaterialVariantTarget")) Order($"{model.Material.Name}_{part.dynamicVariant}", model);
        else if (skin.VariantId is { } variant)
            foreach (var model in Tagged("materialVariantTarget"))
                Order(variant + (entity.Renderer as MeshRenderModule)?.CurrentState?.variantSuffix, model);

        IEnumerable<ModelRenderer> Tagged(string tag) => instance.FindAllBelow<ModelRenderer>().Where(model => model.Object.Tag == tag);

        void Order(string material, ModelRenderer model)
        {
            var (visual, build) = (visuals.GetValueOrDefault(entity), visuals.GetValueOrDefault(entity)?.Build);
            materials.Get(material, skin.ResourcePackName, found =>
            {
                if (model.Exists() && visual?.Build == build) model.Material = found;
            });
        }
    }

    /// <summary>Puts it back as it was made. Figures have moods and habits, and nobody takes them over.</summary>
    private void Release(SceneObject instance)
    {
        instance.Find<VisualGameEntityBinding>()?.ClearEntity();
        if (instance.Find<AutoAnimationController>() is not null)
        {
            instance.Destroy();
            return;
        }
        instance.CancelTweens();
        foreach (var model in instance.FindAllBelow<Model>(hidden: true)) model.Restore();
        pool.ReturnPrefabInstanceToPool(instance);
    }
}
