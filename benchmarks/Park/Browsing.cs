/*
 * Clicks through the shop in a running game and reports the slowest frame after each click. One
 * meter serves all three clicks; it runs once beforehand, and again after the window is closed.
 */
using Halvorn.Core.Service;
using Halvorn.Engine.Hosting;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Features.Shop.Browsing;

namespace Halvorn.Benchmarks.Park;

/// <summary>Opens the shop for the first time, then two shelves, and tells the longest frame of each. No pictures are taken here.</summary>
internal static class Browsing
{
    private const int Frames = 30;

    public static string Measure(Host host)
    {
        using var meter = new FrameMeter(host.World);
        meter.Run();

        var shop = ServiceLocator.GetService<IShopManager>();
        // The parts are evaluated from left to right, so the plain opening comes first and the
        // shelves find the shop already opened.
        var report = $"the shop opens with {Watch(() => shop.OpenShop())}; "
            + $"its animals with {Watch(() => shop.OpenShop(new([ShopCategory.Animal])))}; "
            + $"its flowers with {Watch(() => shop.OpenShop(new([ShopCategory.Flower])))}";
        host.World.Find<ShopWindow>()!.OnCloseClicked();
        meter.Run();
        return report;

        string Watch(Action click)
        {
            // Only frame 0 gets the click; the other 29 catch work that follows later. The list
            // keeps the frames from being run again by Max and IndexOf.
            var frames = Enumerable.Range(0, Frames).Select(frame => meter.Frame(frame == 0 ? click : null)).ToList();
            return $"frames of at most {frames.Max():F0} ms (frame {frames.IndexOf(frames.Max()) + 1})";
        }
    }
}
