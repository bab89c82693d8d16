using Halvorn.Engine.Animation;
using Halvorn.Fennic.Rendering.Animation.Config;
using Halvorn.ResourceSystem;

namespace Halvorn.Fennic.Rendering.Animation.Imports;

/// <summary>Finds imported clips in their packages. The figures of the park ask the <see cref="AnimationRepository"/> instead.</summary>
public sealed class AnimationResourceProvider(IResourcePackageManager packages, IEntityDatabase entities) : IAnimationResourceProvider
{
    public bool HasAnimation(AutoAnimationAnimConfig config) => GetAnimation(config) is not null;

    public Clip? GetAnimation(AutoAnimationAnimConfig config)
    {
        if (config.Source is not { } source || packages.Manifest.GetPackageByName(source.PackageName) is not { } package) return null;
        var path = $"{source.BaseResourceName}/{config.Name}.anim";
        // The packages of scenes have a folder for each kind of owner.
        if (packages.Manifest.GetBudgetByName(package.BudgetName)?.Usage == BudgetUsage.Scene)
            path = $"{entities.GetEntityById(config.Owner)?.GetStringProperty("Type") ?? "type_not_set"}/{path}";
        return packages.GetAsset<Clip>(source.PackageName, path);
    }

    public void LoadAnimationAsync(AutoAnimationAnimConfig config, AnimationLoadedCallback onComplete) => onComplete(GetAnimation(config));
}
