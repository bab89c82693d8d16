using Halvorn.Engine.Device;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Integrations.CrossPromotion;

/// <summary>Knows which of the publisher's games are on this device, and starts them.</summary>
public sealed class WhatsMvtPlugin : Component
{
    public bool IsAppInstalled(string packageName) => packageName != "" && World.System<InstalledApps>().Has(packageName);

    public void LaunchApp(string packageName) => World.System<InstalledApps>().Launch(packageName);
}
