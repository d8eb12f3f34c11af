namespace Client.Resource;

/// <summary>
/// Begins new tasks once a frame, gives their resources to the loaders, and tells the requesters when everything of a task has been loaded, for a few
/// tasks in each frame. On a micro client, files that are missing are fetched first, and the task begins when they have come. For the requester that
/// is just a load that takes longer.
/// </summary>
public sealed class LoadingTaskManager : ComponentSingleton<LoadingTaskManager>
{
    /// <summary>How many tasks may be completed in one frame.</summary>
    public static int s_TaskCompletedFrameCount = 10;

    private static readonly Queue<ResLoadingInfo> m_ResLoadingInfoPool = new();
    private static readonly Comparison<LoadingTask> s_ByPriority = SortLoaderByPriority;

    private readonly Queue<LoadingTask> m_DelayLoadingTasks = new();
    private readonly List<LoadingTask> m_ActiveLoadingTaskList = [];
    private bool m_PauseTask;

    /// <summary>How many tasks are under way, without those that wait for files.</summary>
    public int ActiveCount => m_DelayLoadingTasks.Count + m_ActiveLoadingTaskList.Count;

    public LoadingTask CreateLoadingTask() => new();

    public bool AddTask(LoadingTask? task)
    {
        if (task == null)
            return false;
        if (!AwaitFiles(task))
            m_DelayLoadingTasks.Enqueue(task);
        return true;
    }

    /// <summary>While paused, tasks neither begin nor end; the loaders go on.</summary>
    public void SetPause(bool value) => m_PauseTask = value;

    public static ResLoadingInfo CreateResLoadingInfo() => m_ResLoadingInfoPool.TryDequeue(out var info) ? info : new ResLoadingInfo();

    public static void ReclaimResourceLoadingInfo(ResLoadingInfo info)
    {
        info.Dispose();
        m_ResLoadingInfoPool.Enqueue(info);
    }

    public static int SortLoaderByPriority(LoadingTask a, LoadingTask b) => a.priority.CompareTo(b.priority);

    public override void OnUpdate(float deltaTime)
    {
        if (m_PauseTask)
            return;
        if (m_DelayLoadingTasks.Count > 0)
        {
            while (m_DelayLoadingTasks.TryDequeue(out var task))
                Begin(task);
            m_ActiveLoadingTaskList.Sort(s_ByPriority);
        }
        CompleteTasks();
    }

    /// <summary>
    /// Has missing files fetched and returns whether the task must wait for them. The start-up doesn't wait, because the download hasn't begun yet.
    /// Neither do scenes and cutscenes, whose files are checked before they are loaded.
    /// </summary>
    private bool AwaitFiles(LoadingTask task)
    {
        if (!MiniUpdateController.IsFetching || task.assetType is EAssetType.EAsset_Scene or EAssetType.EAsset_Cinema
            || ResourceProcessor.GetInstance().bundleDependcies is not { isInited: true })
            return false;

        List<string>? missing = null;
        var downloads = MiniClientManager.GetInstance();
        foreach (var resource in task.resourceList)
            if (!resource.isReady || resource.isInvalid)
                downloads.CheckResExistByPath(resource.resourcePath, ref missing, checkDep: false);
        if (missing == null)
            return false;

        if (task.IsUrgent)
            downloads.FetchUrgently(missing);
        else
            downloads.RaiseResPriority(missing);
        task.AwaitsFiles = downloads.RegisterResUpdateDel(missing, (isSuccess, _) => OnFilesCame(task, isSuccess), [], isPatient: true) >= 0;
        return task.AwaitsFiles;
    }

    /// <param name="isSuccess">False when the server lacks a file.</param>
    private void OnFilesCame(LoadingTask task, bool isSuccess)
    {
        task.AwaitsFiles = false;
        foreach (var resource in task.resourceList)
            resource.RetryWithNewFile();

        // A task whose files can't be fetched begins all the same, and fails like any other load.
        if (isSuccess)
            AddTask(task);
        else
            m_DelayLoadingTasks.Enqueue(task);
    }

    private void Begin(LoadingTask task)
    {
        var loaders = SimpleLoaderManager.GetInstance();
        for (int i = 0; i < task.resourceCount; i++)
        {
            var info = CreateResLoadingInfo();
            info.m_Resource = task.resourceList[i];
            info.m_Priority = task.priority;
            info.m_AssetType = task.assetType;
            loaders.AddTask(info);
        }
        task.TaskStartLoading();
        m_ActiveLoadingTaskList.Add(task);
    }

    private void CompleteTasks()
    {
        int completed = 0;
        for (int i = m_ActiveLoadingTaskList.Count - 1; i >= 0 && completed < s_TaskCompletedFrameCount; i--)
        {
            var task = m_ActiveLoadingTaskList[i];
            task.DoUpdate();
            if (!task.isDone)
                continue;
            completed++;
            Guarded.Run("telling that a load has ended", task, static ended => ended.CompletedNotify());
            m_ActiveLoadingTaskList.RemoveAt(i);
        }
    }
}
