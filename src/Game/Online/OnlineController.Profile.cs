/*
 * Stores the player's profile and progress on the server, fetches the server's copy, and checks
 * offers before a purchase. The public methods start a question as a task and pass it to Answer,
 * which waits and then calls either the success or the error callback. Questions go through Ask,
 * which needs the backend set at login and limits the wait. The answer to a store can also bring
 * private messages, confirm that the player's code is known, or report a conflict; these change
 * m_privateMessages and m_persistentData, which the rest of the class uses too.
 */
using System.Collections.Immutable;
using System.Text.Json;
using System.Text.Json.Nodes;
using KModules.Analytics;

namespace Tumbloo;

// What the server keeps of the player.
public sealed partial class OnlineController
{
    const string AutomaticSlot = "AUTO";
    /// <summary>
    /// Passed by OnPurchaseComplete, so that store carries another slot name than those after a
    /// match; FetchSave asks for AUTO only.
    /// </summary>
    const string PurchaseSlot = "IAP";

    /// <summary>What analytics knows and the server wants to know too.</summary>
    static readonly ImmutableArray<string> propertiesToCopy =
        ["start_version", "app_version", "active_days_after_install", "session", "media_source", "number_of_purchases"];

    /// <summary>Gives the server the player's profile and a copy of the progress. Never throws: what fails is told by an event.</summary>
    public void StorePlayerProfile(string saveId, bool forceConflict = false, bool forceLocalProgress = false)
    {
        if (IsLoggedIn)
        {
            Answer(Store(saveId, forceConflict, forceLocalProgress), OnProfileStoreScriptSuccess, OnProfileStoreScriptError);
            return;
        }

        // Without a login the event is raised at once, before the method returns, and nothing is
        // queued for later.
        TellOfStore("Player not logged in", success: false);
        LogChannels.Online.Write("Profile not saved because the player has not logged in");
    }

    /// <summary>Lets the progress on this device hold, whatever the server has.</summary>
    public void SolveConflictLocalProgress()
    {
        AnalyticsController.Instance.SolvedProgressConflictLocal(new(GeneratePropertiesToBackendSegmentation()));
        StorePlayerProfile(AutomaticSlot, forceLocalProgress: true);
    }

    public void SimulateConflict() => StorePlayerProfile(AutomaticSlot, forceConflict: true);

    /// <summary>Fetches the copy of the progress that the server holds.</summary>
    public void GetRemoteConflictData(Action<OnlineSaveData> saveDataCallback, Action<string> onErrorCallback)
    {
        Answer(FetchSave(), Finish, e => onErrorCallback(BackendException.CodeOf(e)));

        // Runs only once the copy could be parsed. Nothing is applied to this device here; that is
        // left to the callback.
        void Finish(OnlineSaveData saved)
        {
            AnalyticsController.Instance.SolvedProgressConflictRemote(saved);
            saveDataCallback(saved);
        }
    }

    /// <summary>Asks what an offer holds now, before the player pays for it.</summary>
    /// <param name="onError">Gets what went wrong, in a word.</param>
    public void VerifyOffer(string offerId, Action<OnlineOffer> offerContent, Action<string> onError)
    {
        Answer(RunScript("CHECK_OFFER", new() { ["offerId"] = offerId }), Read, e => Fail($"Error on CHECK_OFFER : {e.Message}", e));

        void Read(JsonNode? output)
        {
            LogChannels.Online.Write($"Response on CHECK_OFFER : {output?.ToJsonString()}");
            OnlineOffer offer;
            // Only the reading is guarded. An exception from offerContent must not end in onError
            // as well, or the caller would hear two outcomes for one offer.
            try
            {
                offer = ReadOffer(output);
            }
            catch (BackendException e)
            {
                Fail($"Response on CHECK_OFFER : {e.Code}", e);
                return;
            }

            LogChannels.Online.Write($"Response on CHECK_OFFER worked well {offer}");
            offerContent(offer);
        }

        void Fail(string text, Exception e)
        {
            LogChannels.Online.Error(text);
            onError(BackendException.CodeOf(e));
        }
    }

    /// <summary>
    /// Heard only after login, since OnLoggedInExternally adds this listener.
    /// </summary>
    void OnMatchPlayed(MatchPlayed match) => StorePlayerProfile(AutomaticSlot);

    /// <summary>
    /// Being async, it turns even a failure while building the parameters into a failed task, which
    /// reaches the error callback instead of StorePlayerProfile's caller. Profile and progress are
    /// still read at once, before the first wait.
    /// </summary>
    async Task<JsonNode?> Store(string saveId, bool forceConflict, bool forceLocalProgress) => await RunScript("STORE_PROFILE", new()
    {
        ["profile"] = GeneratePropertiesToBackendSegmentation(),
        ["saveSlot"] = saveId,
        ["saveData"] = OnlineSaveData.FromMemory().AsString(),
        ["forceConflict"] = forceConflict,
        ["forceLocal"] = forceLocalProgress,
    });

    void OnProfileStoreScriptSuccess(JsonNode? answer)
    {
        LogChannels.Online.Write("Profile store script exec successfully");
        // Null or anything but an object still counts as stored; only the extras below are
        // skipped.
        if (answer is JsonObject output)
        {
            if (output["messages"] is JsonArray messages) TakeMessages(messages);
            // The flag may come as true or as a number: 1 and 1.0 both count as known, while
            // false, 0 or a missing field do not.
            var knowsPlayerString = output["player_shortcode_set"]?.GetValueKind() == JsonValueKind.True
                || Helper.Backend.ParseIntOrDefault(output, "player_shortcode_set", 0) != 0;
            // Written only on the change from false to true; an answer without the flag takes
            // nothing back.
            if (knowsPlayerString && !m_persistentData.playerStringSaved)
            {
                m_persistentData.playerStringSaved = true;
                SavePersistentData();
            }

            if (output["save_data"] is JsonObject save && save["status"]?.ToString() == "CONFLICT") ReportConflict(save);
        }

        TellOfStore("Player profile stored", success: true);
    }

    void OnProfileStoreScriptError(Exception error)
    {
        LogChannels.Online.Error($"Profile store script exec error: {error.Message}");
        TellOfStore($"Player profile store error: {error.Message}", success: false);
    }

    /// <summary>They join the others when the next package is put to use.</summary>
    void TakeMessages(JsonArray messages)
    {
        // The new list replaces the old one, so an empty array clears it, while an answer without
        // "messages" never gets here. Entries that are no objects, or that cannot be read as a
        // message, drop out.
        m_privateMessages.Clear();
        m_privateMessages.AddRange(messages.OfType<JsonObject>().Select(OnlineMessageNotLocalized.FromJsonDictionary)
            .OfType<OnlineMessageNotLocalized>().Select(message => message.ToLocalized()));
    }

    /// <summary>The server holds other progress than this device. It is only reported: nothing of the player's changes.</summary>
    void ReportConflict(JsonObject save)
    {
        LogChannels.Online.Write("Received status CONFLICT response from StorePlayerProfile");
        // A key that is present with a JSON null passes this check and gets the second warning,
        // not this one.
        if (!save.ContainsKey("summary"))
        {
            LogChannels.Online.Warn("CONFLICT received but summary not found");
        }
        else if (save["summary"] is not JsonObject summary)
        {
            LogChannels.Online.Warn("CONFLICT received but summary field is not a dictionary");
        }
        else
        {
            var type = Helper.Backend.ParseString(save, "type", out var text) ? text : "";
            LogChannels.Online.Write($"CONFLICT summary data generated. Conflict type {type}");
            try
            {
                AnalyticsController.Instance.OnProgressConflictDetected(type, new(GeneratePropertiesToBackendSegmentation()), new(summary));
            }
            catch (Exception e)
            {
                // The copy is stored all the same.
                LogChannels.Online.Error($"CONFLICT received but exception generated: {e.Message}");
            }
        }
    }

    /// <summary>All by which the server tells groups of players apart. Of two values under one name the later one holds.</summary>
    JsonObject GeneratePropertiesToBackendSegmentation()
    {
        var profile = new JsonObject();
        foreach (var (key, value) in AnalyticsController.Instance.GetGlobalProperties()) Copy(key, value);
        // Nothing is known before the first session.
        var user = AnalyticsModule.isInitialized ? AnalyticsController.Instance.GetAllUserData() : new Dictionary<string, object?>();
        profile["player_shortcode_set"] = m_persistentData.playerStringSaved;
        // Only a float is converted. For null or another type this line sets nothing.
        if (user.GetValueOrDefault("money_spent") is float spent) profile["money_spent"] = Cents(spent);
        profile["biggest_purchase"] = Cents(m_persistentData.highestPurchasePrice);
        profile["list_offers_shown"] = GetMultiTypeList(m_persistentData.offersShown);
        profile["list_offers_purchased"] = GetMultiTypeList(m_persistentData.offersPurchased);
        // A key missing from the user data gives null, which Copy skips, so a global property of
        // the same name stays.
        foreach (var key in propertiesToCopy) Copy(key, user.GetValueOrDefault(key));
        return profile;

        void Copy(string key, object? value)
        {
            // Types not listed, double among them, are left out. So are NaN and infinity, which
            // JSON cannot hold and which would make writing the profile fail.
            JsonNode? known = value switch
            {
                string text => text,
                bool truth => truth,
                int number => number,
                long number => number,
                float number when float.IsFinite(number) => number,
                _ => null,
            };
            if (known != null) profile[key] = known;
        }

        // Cut off, not rounded: 4.99 has always been sent as 498.
        static int Cents(float price) => (int)(price * 100);
    }

    static JsonArray GetMultiTypeList(List<string> texts) => [.. texts.Select(text => (JsonNode)text)];

    async Task<OnlineSaveData> FetchSave() => OnlineSaveData.FromString(await Ask(server => server.GetAttachment(AutomaticSlot)))
        ?? throw new BackendException("SAVE_DATA_NOT_PARSED", "The server's copy of the progress is unreadable.");

    /// <exception cref="BackendException">This is no offer.</exception>
    static OnlineOffer ReadOffer(JsonNode? output)
    {
        // Checked from the outside in, so the code names the first layer that is missing:
        // {"OfferData":{"Key":"a"}} passes three checks and ends as NO_DATA.
        if (output is not JsonObject answer) throw Unusable("OUTPUT_MISSING");
        if (answer["OfferData"] is not JsonObject offerData) throw Unusable("WRONG_RESPONSE");
        if (!Helper.Backend.ParseString(offerData, "Key", out var id)) throw Unusable("NO_ID");
        if (offerData["Data"] is not JsonObject data) throw Unusable("NO_DATA");
        var offer = OnlineOffer.FromJsonDictionary(data) ?? throw Unusable("OFFER_NOT_CONSTRUCTED");
        // The id stands beside "Data", not inside it, so it is set after the offer is built.
        offer.id = id;
        return offer;

        static BackendException Unusable(string code) => new(code, "The answer holds no offer.");
    }

    Task<JsonNode?> RunScript(string name, JsonObject parameters) => Ask(server => server.RunScript(name, parameters));

    async Task<T> Ask<T>(Func<IBackendClient, Task<T>> question)
    {
        // Thrown inside an async method, this becomes a failed task. VerifyOffer and
        // GetRemoteConflictData do not check the login themselves; without one, their error
        // callback runs before they return.
        if (m_backend == null) throw new BackendException("NOT_LOGGED_IN", "The player has not logged in.");
        return await question(m_backend).Within(BackendSettings.Current.timeoutSeconds);
    }

    /// <summary>Hands on what comes of a question. What fails in a callback is reported like anything else that fails in the game.</summary>
    static async void Answer<T>(Task<T> question, Action<T> onAnswer, Action<Exception> onError)
    {
        // Declared outside the try so that onAnswer can run after it. Inside, an exception from
        // onAnswer would also trigger onError.
        T answer;
        try
        {
            answer = await question;
        }
        catch (Exception e)
        {
            onError(e);
            return;
        }

        onAnswer(answer);
    }

    /// <summary>
    /// Each way a store can end comes through here: no login, success or error.
    /// </summary>
    static void TellOfStore(string result, bool success) =>
        EventManager.Instance.Raise(new OnlineEvents.StorePlayerGameEvent { humanResult = result, success = success });
}
