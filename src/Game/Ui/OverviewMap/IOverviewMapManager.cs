using Halvorn.Core.Entities;
using Halvorn.Fennic.Features.Extensions;
using Halvorn.Fennic.Integrations.Videos;
using SkiaSharp;

namespace Halvorn.Fennic.Ui.OverviewMap;

/// <summary>Paints the park on the screen from above, one pixel for each cell, and knows what the player has chosen there.</summary>
public interface IOverviewMapManager
{
    /// <summary>What has been painted since the player came to this park.</summary>
    IReadOnlySet<GameEntity> Entities { get; }

    /// <summary>Land that the player could buy now, as it was last painted.</summary>
    IReadOnlyList<IParkExtension> BuyableExtensions { get; }

    /// <summary>Land for which his level is too low.</summary>
    IReadOnlyList<IParkExtension> LockedExtensions { get; }

    /// <summary>Its first row is the south of the park. None before the first <see cref="DrawMap"/>.</summary>
    SKImage? MapTexture { get; }

    /// <summary>Brings the picture up to date. Without a change it does nothing.</summary>
    void DrawMap();

    /// <summary>Of the three, one is chosen at most.</summary>
    GameEntity? SelectedEntity { get; set; }

    /// <inheritdoc cref="SelectedEntity"/>
    IParkExtension? SelectedExtension { get; set; }

    /// <inheritdoc cref="SelectedEntity"/>
    VideoAdPinProvider? SelectedVideo { get; set; }
}
