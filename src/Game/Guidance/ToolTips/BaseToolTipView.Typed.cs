namespace Halvorn.Fennic.Guidance.ToolTips;

/// <summary>The view of one kind of configuration.</summary>
public abstract class BaseToolTipView<T> : BaseToolTipView where T : class, IToolTipConfig
{
    protected T Data { get; private set; } = null!;

    public sealed override void SetData(IToolTipConfig config) => SetData(Data = (T)config);

    public sealed override IToolTipConfig GetData() => Data;

    /// <summary>Shows what it says.</summary>
    protected abstract void SetData(T data);
}
