namespace Halvorn.Fennic.Debug.Overlay;

/// <summary>Finds all pages of the testers' panel, and says how they follow each other.</summary>
internal static class DebugPages
{
    /// <summary>Pages of the same priority stand in this order; those that it doesn't name come behind.</summary>
    private static readonly string[] Order =
    [
        "QualityDebugMode", "IndexDebugMode", "MemoryData", "InputDebugMode", "PathNetworkDebugMode", "ConsoleDebugMode", "CrowdixDebugMode",
        "PerformanceDebugMode", "WasteDebugView", "ParkDebugView", "TestingDebugView", "WindowDebugView", "PmAccountDebugView",
        "IntroDebugMode", "DeepLinkDebugMode", "FreeCameraDebugView", "MarvetDebugView", "UserDebugView", "TestConditionDebugView",
        "ExecuteActionDebugView", "LocaDebugMode", "DailyTaskDebugView", "InfoDebugMode", "AnimatorDebugMode", "AutoAnimationDebugMode",
        "VisitorDebugMode", "TemplateDebugMode", "GooglePlayGamesDebugMode", "PushNotificationsDebugMode",
    ];

    /// <summary>One page of each class that can be made without arguments, and those that can't.</summary>
    public static AbstractDebugMode[] With(params AbstractDebugMode[] others) =>
    [
        .. typeof(DebugPages).Assembly.GetTypes()
            .Where(static type => type is { IsAbstract: false, ContainsGenericParameters: false } && type.IsAssignableTo(typeof(AbstractDebugMode)))
            .Where(static type => type.GetConstructor(Type.EmptyTypes) is not null)
            .Select(static type => (AbstractDebugMode)Activator.CreateInstance(type)!)
            .Concat(others)
            .OrderBy(static page => page.Priority)
            .ThenBy(static page => Array.IndexOf(Order, page.GetType().Name) is >= 0 and var place ? place : Order.Length)
            .ThenBy(static page => page.GetType().Name, StringComparer.Ordinal),
    ];
}
