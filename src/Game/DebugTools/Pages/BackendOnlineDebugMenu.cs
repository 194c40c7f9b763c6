/*
 * Puts buttons on calls to the online controller and writes their outcome to the online log
 * channel. Construct wires the buttons; OnEnable and OnDisable frame the time in which login and
 * store events are listened to. Those two must stay paired, so that a closed page no longer logs.
 */
using UDM;
using UDM.UI;

namespace Tumbloo.DebugPages;

/// <summary>What the server keeps of the player. While it is open, the log tells what comes back.</summary>
public sealed class BackendOnlineDebugMenu : ADebugMenu
{
    static OnlineController Online => OnlineController.Instance;

    public override string Name() => "Backend / Online";

    public override void Construct(IContainer container)
    {
        container.Button("Show Credential").OnClick(() => Online.ShowBackendCredential());
        container.Button("Save now").OnClick(() => Online.StorePlayerProfile("AUTO"));
        container.Button("Force conflict").OnClick(() => Online.SimulateConflict());
        // The downloaded data is ignored here: the callbacks log only whether it arrived or which
        // error came.
        container.Button("Download savegame").OnClick(() => Online.GetRemoteConflictData(
            _ => LogChannels.Online.Write("Save data downloaded"),
            error => LogChannels.Online.Write("Error while downloading save data: " + error)));
        container.Button("Force local progress").OnClick(() => Online.SolveConflictLocalProgress());
        container.Separator();
        // Asked through a getter, so the label follows if the settings change to another variant.
        container.LabelValue("Config", () => Temp.Settings.variant);
    }

    public override void OnEnable()
    {
        EventManager.Instance.AddListener<OnlineEvents.LoginStateChangeGameEvent>(OnOnlineLoginStateChanged);
        EventManager.Instance.AddListener<OnlineEvents.StorePlayerGameEvent>(OnOnlineStorePlayer);
    }

    public override void OnDisable()
    {
        // The handlers are static methods, so the delegates made here equal those that OnEnable
        // added. A lambda written anew in each place would not.
        EventManager.Instance.RemoveListener<OnlineEvents.StorePlayerGameEvent>(OnOnlineStorePlayer);
        EventManager.Instance.RemoveListener<OnlineEvents.LoginStateChangeGameEvent>(OnOnlineLoginStateChanged);
    }

    static void OnOnlineStorePlayer(OnlineEvents.StorePlayerGameEvent stored) =>
        LogChannels.Online.Write($"Store player event: {stored.success} - {stored.humanResult}");

    static void OnOnlineLoginStateChanged(OnlineEvents.LoginStateChangeGameEvent changed) =>
        LogChannels.Online.Write("Login state changed event: " + changed.action);
}
