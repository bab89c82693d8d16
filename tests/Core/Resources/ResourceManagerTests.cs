/*
 * Feeds manifests to ManifestLoader and watches which resources ResourceManager then asks for. The
 * test class is both the loader and the type handler: it notes each name in the loading list and
 * marks the definition as Loading, but delivers no data. A resource therefore stays in that state
 * until a test changes it.
 */
using System.Collections;
using System.Text;
using Halvorn.Core.Resources;

namespace Halvorn.Tests.Core.Resources;

public sealed class ResourceManagerTests : IResourceLoader, IResourceTypeHandler
{
    private readonly ResourceManager resources = new();
    private readonly ManifestLoader manifests = new(new XmlGraphSerializerFactory());
    private readonly List<string> loading = [];

    public ResourceManagerTests()
    {
        manifests.AddLoader("resources", resources);
        resources.AddResourceLoader("", this);
        // The empty type serves manifest entries that name none, such as roar.
        foreach (var type in (string[])["", "sound", "multispriteSpritesheet"]) resources.AddResourceTypeHandler(type, this);
    }

    [Fact]
    public void Resources_load_when_asked_for_or_beforehand_and_once()
    {
        // The name is not known yet, but the request is remembered: roar loads as soon as the
        // manifest lists it.
        Assert.True(resources.LoadResource("roar"));
        Assert.True(resources.IsPreloadDone);
        manifests.LoadManifest("""
            <manifest><unknown/><resources>
              <other/><resource url="roar"/><resource name="song" type="sound" preload="True"/><resource name="quiet"/>
            </resources></manifest>
            """);
        Assert.Equal(["roar", "song"], loading);
        Assert.False(resources.LoadResource("roar"));
        Assert.False(resources.IsPreloadDone);

        // Failed counts as finished for preloading and allows another attempt. The resource roar
        // is still Loading but was not marked for preload, so it holds nothing up.
        resources.GetResourceDefinition("song")!.State = ResourceState.Failed;
        Assert.True(resources.IsPreloadDone);
        Assert.True(resources.LoadResource("song"));
        Assert.Null(resources.GetResourceDefinition("nothing"));
    }

    [Fact]
    public void A_manifest_in_bytes_keeps_its_letters()
    {
        const string Text = """<manifest><resources><resource name="forest_scatter_bär" type="sound"/></resources></manifest>""";
        // The routine has to be stepped by hand; it pauses once and ends on the second step. The
        // bytes start with the UTF-8 mark, which the parser has to get past.
        var routine = manifests.Handle(new(), (byte[])[.. Encoding.UTF8.Preamble, .. Encoding.UTF8.GetBytes(Text)]);
        Assert.True(routine.MoveNext());
        Assert.False(routine.MoveNext());
        // The manifest says sound, but the definition of this name is expected to have another
        // type.
        Assert.Equal("multispriteSpritesheet", resources.GetResourceDefinition("forest_scatter_bär")!.Type);
    }

    void IResourceLoader.LoadResource(ResourceDefinition definition)
    {
        definition.State = ResourceState.Loading;
        loading.Add(definition.Name);
        Assert.Same(this, definition.TypeHandler);
    }

    IEnumerator IResourceTypeHandler.Handle(ResourceDefinition definition, object data) => throw new NotSupportedException();
}
