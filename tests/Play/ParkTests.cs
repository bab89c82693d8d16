/*
 * Checks that the current park holds the same objects as the server's layers, after the first
 * start and after a restart. Shown and Stored both give sorted lines of id, cell and rotation.
 */
using System.Text.Json.Nodes;
using Halvorn.Core.Entities;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Park.Objects;

namespace Halvorn.Tests.Play;

public sealed class ParkTests : PlayTest
{
    private static readonly string[] Kinds =
        ["Building", "Decoration", "Animal", "EnclosureObject", "EnclosureDeco", "Enclosure", "Ground", "DebrisPile"];

    private IInstanceManager Parks => game.Service<IInstanceManager>();

    [Fact]
    public void The_park_is_there_as_it_is_stored()
    {
        game.Start();
        var stored = Stored();
        // Two empty lists would be equal too.
        Assert.NotEmpty(stored);
        Assert.Equal(stored, Shown());

        game.Restart();
        Assert.Equal(stored, Shown());
    }

    private List<string> Shown() => Describe(Parks.Current.EntityManager.GetEntities());

    /// <summary>
    /// Sorted, since entities and layers needn't come in the same order.
    /// </summary>
    private static List<string> Describe(IEnumerable<GameEntity> entities) =>
    [
        .. entities.Select(entity => (entity.Spatial, Data: entity.GetModule<ParkObjectDataProvider>()!))
            .Select(thing => $"{thing.Data.Id} {thing.Spatial.Cell} {thing.Spatial.Rotation}").Order(),
    ];

    /// <summary>
    /// A kind without a stored layer adds nothing. The cell is written as [x:y] to match the text
    /// of a Cell.
    /// </summary>
    private List<string> Stored() =>
    [
        .. Kinds.SelectMany(kind => game.Stored($"Layer of {kind}", "park_main")?["objects"]?.AsArray() ?? [])
            .Select(thing => $"{thing!["_id"]!["$oid"]} [{thing["cell_x"]}:{thing["cell_y"]}] {thing["rotation"]}").Order(),
    ];
}
