namespace Halvorn.Fennic.Ui.Popups;

/// <summary>A popup that is part of a story. As long as one of these waits, all come in the order in which they were wanted.</summary>
public interface IKeepsOrder;
