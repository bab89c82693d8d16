using Halvorn.Core.Service;
using Halvorn.Engine.Device;
using Halvorn.Fennic.App.Start;

namespace Halvorn.Fennic.Integrations.CrossPromotion.WebPage;

/// <summary>What the game, the publisher's page and his servers have agreed on.</summary>
internal static class CrosspromotionConstants
{
    public const string Version = "1.0.2";

    /// <summary>The preference that holds the games which the player went to install.</summary>
    public const string InstallsKey = "CrosspromoInstalls";

    /// <summary>The preference that holds the games which were ever in the catalogue.</summary>
    public const string NewAppsKey = "CrosspromoNewApps";

    /// <summary>A game that the page has listed so often is no news any more.</summary>
    public const int MaxSeenCount = 5;

    /// <summary>So often the server may refuse an installation.</summary>
    public const int MaxTriesToRegister = 3;

    public static CrossPromotionData Settings => ServiceLocator.GetService<IConfigDataProvider>().ConfigData.CrossPromotion;

    /// <summary>How the game introduces itself to the servers.</summary>
    public static string UserAgent => $"{Product.Name} marvet-crosspromo";

    /// <summary>The page itself.</summary>
    public static string Website => $"{Settings.WebHost}crosspromo";

    /// <summary>Tells where the catalogue is.</summary>
    public static string EndpointAddress => $"{Settings.WebHost}api/crosspromo/endpoint";
}
