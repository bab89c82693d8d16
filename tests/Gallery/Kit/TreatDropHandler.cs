using Halvorn.Fennic.Ui.Kit.Dragging;

namespace Halvorn.Gallery.Kit;

/// <summary>Takes all treats.</summary>
public sealed class TreatDropHandler : DropHandler<Treat>;
