/*
 * Opens the park page as a backdrop and creates the shop from its template over it. The derived
 * pages differ in the language code that they pass on.
 */
using Halvorn.Engine.Hosting;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Text;

namespace Halvorn.Gallery.Shop;

/// <summary>A whole window from a content file, above the park.</summary>
public class ShopPage(string language) : IPage
{
    public ShopPage() : this("en") { }

    public void Open(Host host, SceneObject root)
    {
        Classes.Add(typeof(ShopPage).Assembly);
        Language.Current = language;
        // Has to come before the template is created, as ShopView and ShopSlot take their texts
        // from Wording.
        host.World.System<Wording>().Source = new Words(language);
        new ParkPage().Open(host, root.Create("Park"));
        Template.Load("gallery/Shop").Create(root);
    }
}

internal sealed class ShopGermanPage() : ShopPage("de");

internal sealed class ShopRussianPage() : ShopPage("ru");

internal sealed class ShopArabicPage() : ShopPage("ar");

internal sealed class ShopJapanesePage() : ShopPage("ja");
