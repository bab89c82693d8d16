using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Features.Items.Cards;

/// <summary>Shows what the pieces of a stack remember. Each kind of info has its view in its own feature.</summary>
public abstract class BaseUserProductView : ViewModelBehavior
{
    public IUserProduct? Product
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

    public abstract void Refresh();
}
