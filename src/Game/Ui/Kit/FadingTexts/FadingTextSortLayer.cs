namespace Halvorn.Fennic.Ui.Kit.FadingTexts;

/// <summary>What a fading text lies over.</summary>
public enum FadingTextSortLayer
{
    /// <summary>The park.</summary>
    Ingame = 0,

    /// <summary>Windows too.</summary>
    Overlay = 1,
}
