/*
 * Prepares the surroundings that kit views need and then creates the content file named by the
 * derived page. Words and services are in place before the template, because its views use them as
 * they start. Wording and the localization service share one word list.
 */
using Halvorn.Core.Input;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Hosting;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Text;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Input.Dragging;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Queue;
using Halvorn.Gallery.Shop;

namespace Halvorn.Gallery.Kit;

/// <summary>Shows parts of the game's windows as they are used: by a content file and its view model.</summary>
public abstract class KitPage(string file) : IPage
{
    public virtual void Open(Host host, SceneObject root)
    {
        Classes.Add(typeof(KitPage).Assembly);
        Classes.Add(typeof(ViewModelBehavior).Assembly);
        var words = new Words(Language.Current);
        host.World.System<Wording>().Source = words;

        var services = new ServiceManager();
        services.RegisterSingleton<IMessageBus, MessageBus>();
        services.RegisterInstance<ILocalization>(null, new GameTexts(words));
        services.RegisterSingleton<IInputManager, InputManager>();
        services.RegisterSingleton<IUIManager, UIManager>();
        // Closes what an earlier page left behind before the new services take its place; closing
        // comes before the assignment so as not to hit the new ones.
        ServiceLocator.Close();
        ServiceLocator.Instance = services;
        root.Add<DragDropManager>();
        Template.Load($"gallery/{file}").Create(root);
    }
}
