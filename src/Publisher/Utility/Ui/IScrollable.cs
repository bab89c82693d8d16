using Halvorn.Engine.Canvas;

namespace Marvet.Core.Ui;

/// <summary>Follows the pointer, also when an item inside it was pressed and hands the events on.</summary>
public interface IScrollable : IPressTarget, IDragTarget;
