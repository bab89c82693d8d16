using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Fennic.Agents.Paths;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Park;
using Halvorn.Fennic.Ui.ParkTexts;
using SkiaSharp;

namespace Halvorn.Fennic.Input.Placing;

/// <summary>Says beside something that visitors have to reach, for as long as it is being placed, whether a path is missing there.</summary>
public sealed class PathNote(GameEntity entity, PathNetworkConnectionModule path) : IScrollingMessageStateProvider
{
    public event EventHandler? Kill;

    public string Text { get; private set; } = "";

    public bool IsOver { get; private set; }

    public Cell Cell => entity.Spatial.CenterCell;

    public Vector3 WorldPosition => entity.Spatial.Middle();

    public void Show(IMessageBus bus) =>
        bus.Publish(new ShowScrollingMessageMessage(this, this, SKColors.White, SKColors.White, scrollDistance: 0, time: 0));

    /// <param name="fits">Otherwise the player is told other things.</param>
    public void Renew(bool fits) => Text = fits && !path.IsReached ? Loca.Get(NotPlacableReason.NotConnectedToEntrance.Display) : "";

    public void End()
    {
        IsOver = true;
        Kill?.Invoke(this, EventArgs.Empty);
    }
}
