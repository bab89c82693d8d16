using System.Diagnostics;
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Hosting;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Features.Shop.Browsing;

namespace Halvorn.Benchmarks.Park;

/// <summary>Opens the shop for the first time, then two shelves, and tells the longest frame until their pictures are there.</summary>
internal static class Browsing
{
    public static string Measure(Host host)
    {
        using var meter = new FrameMeter(host.World);
        meter.Run();

        var shop = ServiceLocator.GetService<IShopManager>();
        var report = $"the shop opens with {Watch(() => shop.OpenShop())}; "
            + $"its animals with {Watch(() => shop.OpenShop(new([ShopCategory.Animal])))}; "
            + $"its flowers with {Watch(() => shop.OpenShop(new([ShopCategory.Flower])))}";
        host.World.Find<ShopWindow>()!.OnCloseClicked();
        meter.Run();
        return report;

        string Watch(Action click)
        {
            var (frames, start) = (new List<double>(), Stopwatch.GetTimestamp());
            while (frames.Count < 20 || (host.World.FindAll<Spinner>().Any() && Stopwatch.GetElapsedTime(start).TotalSeconds < 20))
            {
                frames.Add(meter.Frame(frames.Count == 0 ? click : null));
                Thread.Sleep(16);
            }

            return $"frames of at most {frames.Max():F0} ms (frame {frames.IndexOf(frames.Max()) + 1} of {frames.Count})";
        }
    }
}
