using Halvorn.Fennic.Debug.LevelDesign;
using Halvorn.Fennic.Rendering.Animation.Imports;
using Halvorn.ResourceSystem;
using Newtonsoft.Json;

namespace Halvorn.Tests.Game.Rendering;

/// <summary>What tools have written down is read back.</summary>
public sealed class ImportTests
{
    /// <summary>
    /// The tiger is dropped because its id is already taken by the lion. The bear is still kept,
    /// but as the second actor it ends the reading, so growl is missing and Parse returns false.
    /// The ids are larger than an int can hold, so they must stay long throughout.
    /// </summary>
    [Fact]
    public void An_id_stays_with_its_first_name_and_a_second_actor_ends_the_file()
    {
        var entities = new Dictionary<long, Entity>();
        Assert.False(EntityParser.Parse("""
            <import>
              <entity id="9000000000" systemname="lion" type="actor"/>
              <entity id="9000000000" systemname="tiger" type="actor"/>
              <entity id="2" systemname="roar" type="animation"><property key="Owner" value="9000000000" type="Integer"/></entity>
              <entity id="3" systemname="bear" type="actor"/>
              <entity id="4" systemname="growl" type="animation"/>
            </import>
            """, entities, out var actor, out _));
        Assert.Equal(["lion", "roar", "bear"], entities.Values.Select(static entity => entity.SystemName));
        Assert.Equal(actor!.Id, entities[2].Owner);
    }

    [Fact]
    public void A_package_brings_its_animations_and_their_events()
    {
        // The event names the animation it belongs to in Referencing, as text, and is found as a
        // child of entity 2. The third text is neither XML nor JSON and must not disturb the
        // others.
        var packages = new Packages(
            """<import><entity id="2" systemname="roar" type="animation"/></import>""",
            """{"Entities":[{"Id":9000000001,"Referencing":["2"],"Properties":[{"Name":"Frame","Value":"12","Type":"Integer"}]}]}""",
            "a note");
        // The database has to exist before Load, since it learns of the package from the event
        // that Load raises.
        using var database = new EntityDatabase(packages);
        packages.Load();
        Assert.Equal("roar", database.GetEntityById(2)!.SystemName);
        Assert.Equal(12, Assert.Single(database.GetChildEntitiesOfType(2, "Event")).GetIntProperty("Frame"));
    }

    [Fact]
    public void An_enclosure_of_a_layout_comes_back_with_its_things()
    {
        var json = JsonConvert.SerializeObject(new EnclosureDBInfo { AnimalId = "lion", ContainedObjects = [new DBInfo { CellX = 3 }] });
        // Only the interface is asked for, so the converter has to find the right class from the
        // JSON alone.
        var back = Assert.IsType<EnclosureDBInfo>(JsonConvert.DeserializeObject<IDBInfo>(json, new IDBInfoConverter()));
        Assert.Contains("\"animal_id\":\"lion\"", json);
        Assert.Equal(3, Assert.Single(back.ContainedObjects).CellX);
    }

    private sealed class Packages(params string[] texts) : IResourcePackageManager
    {
        /// <summary>
        /// Nothing here raises this event, so subscribers are accepted and forgotten.
        /// </summary>
        public event PackageRequested? PackageRequested { add { } remove { } }
        public event PackageLoaded? PackageLoaded;

        public ResourceManifest Manifest => throw new NotSupportedException();

        public void Load() => PackageLoaded?.Invoke(this, "lion");

        public T? GetAsset<T>(string packageName, string resourceName) where T : class => null;

        /// <summary>
        /// Package name and condition are ignored: whoever asks for strings gets all the texts, and
        /// for other types the result is empty.
        /// </summary>
        public IEnumerable<T> GetAssets<T>(string packageName, Predicate<T>? where = null) where T : class => texts.OfType<T>();
    }
}
