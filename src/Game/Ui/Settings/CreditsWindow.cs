/*
 * Init builds three credits sections from localized texts and hands each to a CreditsViewModel,
 * which hides what a section lacks. The scroll position is set after the list is filled.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Sprites;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Ui.Settings;

/// <summary>Says who and what made the game.</summary>
public sealed class CreditsWindow : BaseWindow
{
    public ScrollView ScrollRect = null!;
    public ListConfig Pages = null!;

    protected override void Init()
    {
        base.Init();
        Pages.Show(
            [Page("made_by", "fennec"), Page("libraries"), Page("thanks", "heart")],
            static (CreditsViewModel view, CreditsPage page) => view.Page = page);
        ScrollRect.Share = new(0, 1);
    }

    /// <summary>
    /// The name is part of both text keys: "libraries" reads window_credits_libraries and
    /// window_credits_libraries_text.
    /// </summary>
    private static CreditsPage Page(string name, string? icon = null) =>
        new(IconUtils.GetIcon(icon), Loca.Get($"window_credits_{name}"), Loca.Get($"window_credits_{name}_text"));
}
