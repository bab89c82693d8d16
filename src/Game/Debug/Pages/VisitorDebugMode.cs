/*
 * Draws a number field and buttons that pass the number on to the visitor manager. The field is
 * read before the buttons, so a press uses the count of the same draw. Only the entrance visitors
 * need a ticket office, as they are brought in one by one for it.
 */
using Halvorn.Core.Service;
using Halvorn.Engine.Sketching;
using Halvorn.Fennic.Agents.Visitors;
using Halvorn.Fennic.Debug.Overlay;
using Halvorn.Fennic.Features.TicketOffice;

namespace Halvorn.Fennic.Debug.Pages;

/// <summary>Brings people into the park.</summary>
public sealed class VisitorDebugMode : AbstractDebugMode
{
    private int count = 1;

    public override string Name => "Visitors";
    public override string Description => "Allows you to spawn visitors";
    public override int Priority => 100;

    private static IVisitorManager Visitors => ServiceLocator.GetService<IVisitorManager>();

    public override void PrintStaticContent(Sketch sketch) { }

    public override void PrintScrollViewContent(Sketch sketch)
    {
        count = sketch.NumberField("Count:", count);
        if (sketch.Button("Spawn Visitors", style: DebugView.BUTTON_STYLE)) Visitors.DebugSpawnVisitor(count);
        if (sketch.Button("Spawn Friend Visitors", style: DebugView.BUTTON_STYLE)) Visitors.DebugSpawnVisitor(count);
        if (sketch.Button("Spawn Entrance Visitors", style: DebugView.BUTTON_STYLE)) SpawnEntranceVisitors();
    }

    /// <summary>They have paid nothing.</summary>
    private void SpawnEntranceVisitors()
    {
        // Without a ticket office in the park nobody is brought in.
        if (ServiceLocator.GetService<ITicketOfficeManager>().TicketOffice is not { } office) return;
        // The 0 is what they paid. A count of zero or less brings nobody.
        for (var i = 0; i < count; i++) Visitors.SpawnEntranceVisitor(0, office);
    }
}
