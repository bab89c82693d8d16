using Halvorn.Engine.Canvas.Widgets;

namespace Halvorn.Fennic.Progress.PremiumAccount.Tiers;

/// <summary>What sets the tiers apart for the eye: each has a key of its own metal.</summary>
public static class TierLook
{
    /// <summary>From the lowest tier to the highest. Further ones look like the last.</summary>
    private static readonly string[] Keys = ["key-bronze", "key-silver", "key", "key-platinum"];

    /// <param name="order">The tier's place from 0.</param>
    public static string KeyOf(int order) => Keys[Math.Clamp(order, 0, Keys.Length - 1)];

    /// <inheritdoc cref="KeyOf"/>
    public static void ShowKey(this Image image, int order) => image.Icon = KeyOf(order);
}
