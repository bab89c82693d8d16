namespace Halvorn.Fennic.Server.Features.Parks;

/// <summary>A row of the tables that describes something to place in a park.</summary>
internal interface IObjectTemplate
{
    string Id { get; }

    /// <summary>What placing it brings as long as it is new.</summary>
    int PlacementXp => 0;

    /// <summary>The cells that it covers when it is not turned.</summary>
    (int Width, int Height) Size => (1, 1);

    /// <summary>The rare colours that it has. Together with them its name may read like that of another one.</summary>
    IReadOnlyList<string> Variants => [];
}
