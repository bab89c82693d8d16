using Halvorn.Engine.Scene;
using Marvet.Services.Core;

namespace Marvet.Services.Languages;

/// <summary>Fits something on its object to the language: as soon as that is known, and whenever it changes.</summary>
public abstract class LanguageReplacement : Component
{
    private LanguageService? service;

    /// <summary>What is below its object is fitted too.</summary>
    public bool IncludeChildren { get; set; }

    protected static LanguageService Service => ServiceManager.GetService<LanguageService>();

    public abstract void TryApplyReplacement();

    protected override void OnStart()
    {
        if (!ServiceManager.HasService<LanguageService>()) return;
        service = Service;
        service.EventLoadedLanguageData += TryApplyReplacement;
        service.EventUsedLanguageChanged += TryApplyReplacement;
    }

    protected override void OnDestroy()
    {
        if (service is null) return;
        service.EventLoadedLanguageData -= TryApplyReplacement;
        service.EventUsedLanguageChanged -= TryApplyReplacement;
    }
}
