/*
 * Opens the bonus code window by publishing a Navigate message that combines the overlay and
 * advisor modes.
 */
using Halvorn.Core.Messages;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Economy.BonusCodes;

/// <inheritdoc cref="IBonusCodeManager"/>
public sealed class BonusCodeManager(IMessageBus bus) : IBonusCodeManager
{
    public void ShowWindow() =>
        bus.Publish(new Navigate(this, typeof(BonusCodeWindow), mode: WindowMode.ShowOverlay | WindowMode.ShowAdvisor));
}
