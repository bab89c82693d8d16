using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Text;
using Halvorn.Fennic.App.Texts;
using Marvet.Languages;

namespace Halvorn.Fennic.Ui.Kit.Texts;

/// <summary>Sees to it that all texts have the letters, and run in the direction, of the player's language.</summary>
public sealed class FontManager : Component
{
    protected override void OnStart()
    {
        DetermineCurrentFonts();
        // The player may have chosen another language before the game started anew.
        ServiceLocator.GetService<IMessageBus>().Subscribe<AllInitializedMessage>(_ => DetermineCurrentFonts());
    }

    private void DetermineCurrentFonts()
    {
        var language = MarvetLanguageHelper.GetSystemLanguageForCode(ServiceLocator.GetService<ILocalization>().GetTextLanguage());
        var code = LanguageHelper.GetLanguageCode(language).ToLowerInvariant();
        if (code == Language.Current) return;
        Language.Current = code;
        foreach (var element in World.FindAll<Element>(hidden: true))
        {
            element.Relayout();
            element.RedrawItself();
        }
    }
}
