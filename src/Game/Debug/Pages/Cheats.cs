using Halvorn.Core.Service;
using Halvorn.Engine.Sketching;
using Halvorn.Fennic.Debug.Commands;
using Halvorn.Fennic.Debug.Overlay;
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Park.Simulation;
using Halvorn.Fennic.Progress.Levels;

namespace Halvorn.Fennic.Debug.Pages;

/// <summary>What more than one page gives to a tester. Only a server for developers agrees.</summary>
internal static class Cheats
{
    /// <summary>After a leap in time, the park is reckoned anew at once instead of in a minute.</summary>
    private const float SimulationPause = 60;

    public static void PrintGrants(Sketch sketch)
    {
        if (sketch.Button("Grant 1000 XP", style: DebugView.BUTTON_STYLE)) new GrantFreeXpCommand(1000).Execute();
        if (sketch.Button("Grant 10.000 XP", style: DebugView.BUTTON_STYLE)) new GrantFreeXpCommand(10000).Execute();
        if (sketch.Button("Grant 100.000 XP", style: DebugView.BUTTON_STYLE)) new GrantFreeXpCommand(100000).Execute();
        if (sketch.Button("Grant 100 Diamonds", style: DebugView.BUTTON_STYLE)) new GrantFreePremiumCommand(100).Execute();
    }

    public static void SkipTime(int minutes)
    {
        new DebugCommand(new DebugSkipTimeCommandHandler(minutes)).Execute();
        ServiceLocator.GetService<ParkSimulator>().TimedUpdate(SimulationPause);
    }
}
