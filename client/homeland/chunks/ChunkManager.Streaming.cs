/*
 * Moves chunk indices from wanted to requested to loaded as the player walks. Each OnUpdate drops
 * far chunks, gives up late requests, queues the missing chunks in reach, sends as many as the
 * limit allows and then updates the meshes. An answer arrives through AddChunk, which ends the
 * request or rejects it; a rejected or late chunk must wait out a pause before it is queued again.
 * Time.UnscaledNow measures both the time limit and the pause.
 */
using System.Numerics;
using Engine.Rendering;
using static Client.Homeland.ChunkConst;

namespace Client.Homeland;

// Asking for the chunks around the player, and letting go of the others.
public sealed partial class ChunkManager
{
    public const float RequestTimeOutSeconds = 5;
    public const float RetryPauseSeconds = 2;

    private static readonly PropertyId s_RoomClipRect = "_RoomClipRect";

    /// <summary>How many chunks are loaded to each side of the player's.</summary>
    public static int sChunkViewDistance = 6;

    /// <summary>
    /// The limit for requests under way at one time, not for one frame.
    /// </summary>
    public static int sRequestMaxCount = 20;

    /// <summary>
    /// Wanted but not yet sent. An index moves from here to m_Requesting when its request goes out.
    /// </summary>
    public readonly List<int> m_WaitingRequest = [];
    public readonly List<int> m_Requesting = [];
    /// <summary>
    /// The player's chunk, set at the start of OnUpdate. Chunk.userDistance reads it, so the steps
    /// after that depend on it.
    /// </summary>
    public int user_index_x, user_index_z;

    private readonly Dictionary<int, double> m_Deadlines = [];

    /// <summary>The chunks that have failed to come, with the time from which each may be asked for again.</summary>
    private readonly Dictionary<int, double> m_RetryTimes = [];

    /// <summary>The loaded chunks that the server is asked for again.</summary>
    private readonly HashSet<int> m_Outdated = [];

    /// <summary>The chunks must look for their neighbours again.</summary>
    private bool mTriggerRequest;

    public bool IsLoading() => AwaitsChunks() || Chunk_VoxelRes.HasLoading();

    public void OnUpdate(Vector3 pos) => OnUpdate(pos.X, pos.Y, pos.Z);

    public void OnUpdate(float pos_x, float pos_y, float pos_z)
    {
        (user_index_x, user_index_z) = ((int)pos_x / ChunkWidth, (int)pos_z / ChunkWidth);
        OnUpdateClipRange();
        OnUpdateUnload();
        // Comes before the loading steps, so that a late request frees its slot for another chunk
        // in this same update.
        GiveUpLateRequests();
        OnUpdateLoad();
        OnUpdateTriggerRequest();
        OnUpdateChunk();
        UpdateRoomFx();
        UpdateGuideFx();
    }

    public void TriggerRequest(int chunk_index)
    {
        // OnUpdateLoad calls this for the whole area at each update, so chunks that are loaded,
        // queued or requested must drop out here. A loaded chunk passes only if it is outdated.
        if ((mChunkIndexList.Contains(chunk_index) && !m_Outdated.Contains(chunk_index)) || m_WaitingRequest.Contains(chunk_index) || m_Requesting.Contains(chunk_index))
            return;
        if (m_RetryTimes.TryGetValue(chunk_index, out double retryTime) && Time.UnscaledNow < retryTime)
            return;

        m_WaitingRequest.Add(chunk_index);
        mTriggerRequest = true;
    }

    /// <summary>
    /// The request and its deadline are entered before anything is sent, so that an answer finds
    /// them.
    /// </summary>
    public void RequestLoadChunk(int chunk_index)
    {
        if (!m_Requesting.Contains(chunk_index))
            m_Requesting.Add(chunk_index);
        m_Deadlines[chunk_index] = Time.UnscaledNow + RequestTimeOutSeconds;
        TestChunkData.TestAddChunk(chunk_index);
        ChunkMsgHandler.SendLoadChunkRequest(chunk_index);
    }

    public void RequestUnLoadChunk(int chunk_index)
    {
        RemoveChunk(chunk_index);
        TestChunkData.TestRemoveChunk(chunk_index);
        ChunkMsgHandler.SendUnLoadChunkRequest(chunk_index);
    }

    /// <summary>Ends a request without a chunk. It is made again after a pause.</summary>
    public void RejectChunk(int chunk_index, string reason)
    {
        Log.Warning($"Chunk {chunk_index} is left out: {reason}");
        m_Deadlines.Remove(chunk_index);
        // Only a chunk that was really requested gets a pause. An answer nobody asked for leaves
        // no trace here.
        if (m_Requesting.Remove(chunk_index))
            m_RetryTimes[chunk_index] = Time.UnscaledNow + RetryPauseSeconds;
    }

    private void EndRequest(int chunk_index)
    {
        m_Requesting.Remove(chunk_index);
        m_Deadlines.Remove(chunk_index);
        // With its failure forgotten, the chunk counts as a first try if it is ever needed again.
        m_RetryTimes.Remove(chunk_index);
    }

    private void ForgetRequests()
    {
        m_WaitingRequest.Clear();
        m_Requesting.Clear();
        m_Deadlines.Clear();
        m_RetryTimes.Clear();
    }

    /// <summary>A chunk that has failed once no longer keeps the others waiting.</summary>
    private bool AwaitsChunks() => HasFirstTry(m_WaitingRequest) || HasFirstTry(m_Requesting);

    /// <summary>
    /// An entry in m_RetryTimes stays after the pause is over, until the chunk comes or all
    /// requests are forgotten, so it tells that the chunk has failed before.
    /// </summary>
    private bool HasFirstTry(List<int> requests)
    {
        foreach (int index in requests)
        {
            if (!m_RetryTimes.ContainsKey(index))
                return true;
        }
        return false;
    }

    private void OnUpdateClipRange()
    {
        int reach = sChunkViewDistance;
        // The lower corner is in X and Y, the upper in Z and W, in blocks. For chunk 10 and a
        // reach of 6 the x range is 4 * 16 = 64 to 16 * 16 = 256.
        var clip = new Vector4(user_index_x - reach, user_index_z - reach, user_index_x + reach, user_index_z + reach) * ChunkWidth;
        VoxelModelEnable.s_ClipRect = clip;
        Shader.Globals.SetVector(s_RoomClipRect, clip);
        Shader.Globals.SetKeyword(RoomClipKeyword, true);
    }

    private void OnUpdateUnload()
    {
        // Runs backwards because unloading removes the chunk from this list. A chunk exactly at
        // the view distance stays.
        for (int i = mChunkList.Count - 1; i >= 0; i--)
        {
            if (mChunkList[i].userDistance > sChunkViewDistance)
                RequestUnLoadChunk(mChunkList[i].index);
        }
    }

    private void GiveUpLateRequests()
    {
        for (int i = m_Requesting.Count - 1; i >= 0; i--)
        {
            // A request without a deadline counts as due at 0, so it is given up too.
            if (Time.UnscaledNow > m_Deadlines.GetValueOrDefault(m_Requesting[i]))
                RejectChunk(m_Requesting[i], "it has not come in time");
        }
    }

    private void OnUpdateLoad()
    {
        int reach = sChunkViewDistance, last = chunk_row_count - 1;
        // The square is cut at the edges of the grid. With a reach of 6 it is 13 by 13 chunks when
        // no edge is near.
        for (int cx = Math.Max(user_index_x - reach, 0); cx <= Math.Min(user_index_x + reach, last); cx++)
            for (int cz = Math.Max(user_index_z - reach, 0); cz <= Math.Min(user_index_z + reach, last); cz++)
                TriggerRequest(cx + cz * chunk_row_count);
    }

    private void OnUpdateTriggerRequest()
    {
        // Fills only the free slots: with 30 waiting, 15 under way and a limit of 20, the first 5
        // are sent. With no slot free the loop does not run.
        for (int i = Math.Min(m_WaitingRequest.Count, sRequestMaxCount - m_Requesting.Count) - 1; i >= 0; i--)
        {
            int index = m_WaitingRequest[i];
            m_WaitingRequest.RemoveAt(i);
            RequestLoadChunk(index);
        }
    }

    /// <summary>A mesh waits for the neighbours of its chunk, so that it is built once and knows them.</summary>
    private void OnUpdateChunk()
    {
        // Taken once for all chunks: when no first try is open, the search for neighbours can be
        // skipped.
        bool awaitsAny = AwaitsChunks();
        for (int i = 0; i < mChunkList.Count; i++)
        {
            var chunk = mChunkList[i];
            if (mTriggerRequest)
                chunk.BuildLinkChunk();
            // A chunk with a mesh is always updated, so that changes and distance take effect. One
            // without waits only for neighbours still on their first try.
            if (chunk.mCreated || !awaitsAny || !AwaitsNeighbour(chunk))
                chunk.Update();
        }
        // Reset after the loop, since all loaded chunks must renew their links.
        mTriggerRequest = false;
    }

    /// <summary>
    /// In x the ends of a row need a check, because with 32 in a row index 31 + 1 is the first
    /// chunk of the next row. In z a step over the edge gives an index outside the grid, which
    /// OnUpdateLoad does not queue.
    /// </summary>
    private bool AwaitsNeighbour(Chunk chunk)
        => (chunk.mLeftChunk == null && chunk.mIndex_X > 0 && Awaits(chunk.index - 1))
        || (chunk.mRightChunk == null && chunk.mIndex_X < chunk_row_count - 1 && Awaits(chunk.index + 1))
        || (chunk.mBackChunk == null && Awaits(chunk.index - chunk_row_count))
        || (chunk.mForwardChunk == null && Awaits(chunk.index + chunk_row_count));

    private bool Awaits(int index) => !m_RetryTimes.ContainsKey(index) && (m_Requesting.Contains(index) || m_WaitingRequest.Contains(index));
}
